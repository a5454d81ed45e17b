/** A round bomb with a burning fuse. */
export const BombMark = () => (
  <svg className="tk-mark" viewBox="0 0 80 80" aria-hidden="true">
    <path className="tk-cord" d="M50 21c3-10 13-13 19-7" />
    <path className="tk-cap" d="m41 22 12-6 6 10-12 7z" />
    <circle className="tk-body" cx="36" cy="47" r="27" />
    <path className="tk-shine" d="M18 43c1-8 7-14 14-15" />
    <path
      className="tk-spark"
      d="m70 3 1.8 6.2L78 8l-4 5 4 5-6.2-1.2L70 23l-1.8-6.2L62 18l4-5-4-5 6.2 1.2z"
    />
  </svg>
);
