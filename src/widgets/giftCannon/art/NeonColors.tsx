/** From violet over pink to cyan, across the whole picture. */
export const NeonColors = ({ id }: { id: string }) => (
  <linearGradient id={id} gradientUnits="userSpaceOnUse" x1="30" y1="200" x2="130" y2="20">
    <stop stopColor="#a855f7" />
    <stop offset=".5" stopColor="#f472d0" />
    <stop offset="1" stopColor="#22d3ee" />
  </linearGradient>
);
