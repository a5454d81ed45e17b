/** Over the winner's head. */
export const CrownMark = () => (
  <svg className="cc-crown" viewBox="0 0 32 22" aria-hidden="true" data-glow-part="art">
    <path
      d="M3 6.500l6.500 5L16 2l6.500 9.500 6.500-5-2.500 12.500h-21z"
      fill="#ffc627"
      stroke="#c77700"
      strokeWidth="1.300"
      strokeLinejoin="round"
    />
    <path d="M6 16h20" stroke="#c77700" strokeWidth="1.300" />
    <circle cx="16" cy="2.800" r="1.900" fill="#fff3c4" />
    <circle cx="3" cy="6.500" r="1.700" fill="#fff3c4" />
    <circle cx="29" cy="6.500" r="1.700" fill="#fff3c4" />
  </svg>
);
