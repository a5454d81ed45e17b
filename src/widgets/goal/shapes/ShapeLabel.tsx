/** Written on the shape itself, readable over any colour. */
export const ShapeLabel = ({ y, children }: { y: number; children: string }) => (
  <text
    x={100}
    y={y}
    textAnchor="middle"
    fill="#fff"
    stroke="#000"
    strokeOpacity={0.55}
    strokeWidth={6}
    strokeLinejoin="round"
    paintOrder="stroke"
    fontSize={34}
    fontWeight={900}
  >
    {children}
  </text>
);
