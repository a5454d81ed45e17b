/**
 * Draws a white bolt with a dark outline, hidden from screen readers as mere decoration.
 */
export const BoltMark = () => (
  <svg className="ts-bolt" viewBox="0 0 16 24" aria-hidden="true" data-glow-part="art">
    <path
      d="M10.500 0 1 13.500h5.500L4.500 24 15 9.500H9z"
      fill="#fff"
      stroke="#0b0f1c"
      strokeWidth="1.200"
      strokeLinejoin="round"
    />
  </svg>
);
