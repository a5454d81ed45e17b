/** Five points and three jewels, in the look's colour. */
export const CrownArt = () => (
  <svg className="th-crown-art" viewBox="0 0 48 32" aria-hidden="true" data-glow-part="art">
    <g stroke="#00000059" strokeWidth="1" strokeLinejoin="round" fill="var(--th-crown)">
      <path d="M5 27 2 9l8.500 6.500L14.500 5l6 9L24 2l3.500 12 6-9 4 10.500L46 9l-3 18z" />
      <path d="M5 26h38v4.500H5z" />
    </g>
    <path d="M24 2l3.500 12 6-9 4 10.500L46 9l-3 18H24z" fill="#00000026" />
    <g fill="#fff" opacity="0.85">
      <circle cx="2.500" cy="8.500" r="1.800" />
      <circle cx="14.500" cy="4.500" r="1.800" />
      <circle cx="24" cy="2.300" r="2.100" />
      <circle cx="33.500" cy="4.500" r="1.800" />
      <circle cx="45.500" cy="8.500" r="1.800" />
    </g>
    <circle cx="24" cy="21" r="3" fill="#ff3b6b" />
    <circle cx="13" cy="22" r="2.200" fill="#38bdf8" />
    <circle cx="35" cy="22" r="2.200" fill="#38bdf8" />
  </svg>
);
