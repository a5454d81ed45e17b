/** A dragon's skin, as a pattern to fill shapes with. */
export const Scales = ({ id }: { id: string }) => (
  <pattern id={id} width="10" height="8" patternUnits="userSpaceOnUse">
    <path
      d="M0 0q5 8 10 0M-5 4q5 8 10 0M5 4q5 8 10 0"
      fill="none"
      stroke="#4a0707"
      strokeOpacity=".38"
      strokeWidth="1"
    />
  </pattern>
);
