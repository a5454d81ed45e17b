/** Stands for a gift that isn't to be known yet. */
export const MysteryGlyph = () => (
  <svg className="gc-art" viewBox="0 0 64 64" data-glow-part="art" aria-hidden="true">
    <g stroke="var(--gc-accent)" strokeWidth="2.5" strokeLinejoin="round">
      <path fill="#241238" d="M10 26h44v27a5 5 0 0 1-5 5H15a5 5 0 0 1-5-5z" />
      <rect x="6" y="15" width="52" height="13" rx="4" fill="#35195299" />
      <rect x="6" y="15" width="52" height="13" rx="4" fill="#3a1d5c" />
    </g>
    <path
      d="M26.5 38.5c0-3.6 2.6-5.8 5.8-5.8 3.4 0 5.9 2 5.9 5 0 4.6-5.7 4.6-5.7 8.8"
      fill="none"
      stroke="#fff"
      strokeWidth="4"
      strokeLinecap="round"
    />
    <circle cx="32.4" cy="52.6" r="2.5" fill="#fff" />
  </svg>
);
