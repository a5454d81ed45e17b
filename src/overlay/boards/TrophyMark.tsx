import { unitSize } from '@/core/model/text/format';

/** Beside the winner's name; its size is in frame units. */
export const TrophyMark = ({ size }: { size: number }) => (
  <svg
    viewBox="0 0 24 24"
    style={{ flex: 'none', width: unitSize(size), height: unitSize(size) }}
    aria-hidden="true"
    data-glow-part="art"
  >
    <path
      d="M6 4.500H2.800c0 4.600 1.900 7 5 7.300M18 4.500h3.200c0 4.600-1.900 7-5 7.300"
      fill="none"
      stroke="#d98a00"
      strokeWidth="1.8"
    />
    <path d="M6 2.500h12v6.200c0 4-2.500 6.800-6 6.800s-6-2.800-6-6.800z" fill="#ffc627" />
    <path
      d="M8.400 4.300v4.800c0 1.900.7 3.300 1.800 4.200"
      fill="none"
      stroke="#fff3c4"
      strokeWidth="1.500"
      strokeLinecap="round"
    />
    <path d="M10.800 15h2.400v3.200h-2.400z" fill="#d98a00" />
    <path d="M7 18h10l1 3.500H6z" fill="#ffb01f" />
  </svg>
);
