import { CoinIcon } from '@/overlay/art/CoinIcon';

/** Stands for a gift whose picture isn't there: a coin where coins are counted, else a wrapped box. */
export const GiftGlyph = ({ coins }: { coins: boolean }) =>
  coins ? (
    <CoinIcon className="gc-art" />
  ) : (
    <svg className="gc-art" viewBox="0 0 64 64" data-glow-part="art" aria-hidden="true">
      <path fill="#d61f69" d="M9 31h46v21a6 6 0 0 1-6 6H15a6 6 0 0 1-6-6z" />
      <path fill="#b3135a" d="M9 31h46v5H9z" />
      <rect x="5" y="20" width="54" height="13" rx="4" fill="#ff5fa2" />
      <path fill="#ffd34d" d="M27 20h10v38H27z" />
      <path fill="#f2b21b" d="M27 33h10v4H27z" />
      <path
        d="M32 20c-4-13-19-14-19-6 0 6 10 7 19 6 9 1 19 0 19-6 0-8-15-7-19 6z"
        fill="none"
        stroke="#ffd34d"
        strokeWidth="5"
        strokeLinejoin="round"
      />
      <path d="M10 24h12" stroke="#ffb3d1" strokeWidth="2.5" strokeLinecap="round" />
    </svg>
  );
