/** A tube of light: its shine, its colour and its white core. */
export const NeonLine = ({ d, color }: { d: string; color: string }) => (
  <g fill="none" strokeLinecap="round" strokeLinejoin="round">
    <path d={d} stroke={color} strokeOpacity=".28" strokeWidth="9" />
    <path d={d} stroke={color} strokeWidth="3.6" />
    <path d={d} stroke="#fff" strokeOpacity=".9" strokeWidth="1.1" />
  </g>
);
