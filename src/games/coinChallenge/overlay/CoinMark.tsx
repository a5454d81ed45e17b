import { unitSize } from '@/core/model/text/format';

/** Its size is in frame units. */
export const CoinMark = ({ size }: { size: number }) => (
  <svg
    className="cc-coin"
    viewBox="0 0 24 24"
    style={{ width: unitSize(size), height: unitSize(size) }}
    aria-hidden="true"
  >
    <circle cx="12" cy="12" r="11.500" fill="#c77700" />
    <circle cx="12" cy="11.500" r="10.500" fill="#ffc627" />
    <circle cx="12" cy="11.500" r="8" fill="#f6a800" />
    <path
      d="M15.300 8.700a4.400 4.400 0 1 0 0 5.800"
      fill="none"
      stroke="#fff3c4"
      strokeWidth="2.400"
      strokeLinecap="round"
    />
  </svg>
);
