/** The coin that stands beside every amount; as large as the text around it unless a style says otherwise. */
export function CoinIcon({ className = '' }: { className?: string }) {
  return (
    <svg className={`mo-coin ${className}`} viewBox="0 0 24 24" aria-hidden="true">
      <circle cx="12" cy="12" r="11" fill="#c77700" />
      <circle cx="12" cy="11.2" r="10.6" fill="#ffc627" />
      <circle cx="12" cy="11.4" r="8" fill="#f4a300" />
      <path
        d="m12 5.7 1.75 3.6 3.95.55-2.87 2.76.69 3.92L12 14.66l-3.52 1.87.69-3.92L6.3 9.85l3.95-.55z"
        fill="#ffe27a"
      />
      <path
        d="M4.4 7.6A9 9 0 0 1 10 2.9"
        stroke="#fff6cf"
        strokeWidth="1.5"
        strokeLinecap="round"
        fill="none"
      />
    </svg>
  );
}
