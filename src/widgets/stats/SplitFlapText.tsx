/** Letters on flaps: each that changes, or changes its place from the end, flips in. */
export const SplitFlapText = ({ text }: { text: string }) => (
  <span className="st-flaps">
    {Array.from(text, (letter, index) => (
      <span
        key={`${text.length - index} ${letter}`}
        className={/\d/.test(letter) ? 'st-flap' : 'st-flap st-narrow'}
        data-own-color=""
      >
        {letter}
      </span>
    ))}
  </span>
);
