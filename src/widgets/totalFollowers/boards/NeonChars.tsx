/**
 * A text whose characters light up one by one: each is an element of its own, made anew exactly when the character at
 * its place changes. Places count from the end, where a number changes most.
 */
export const NeonChars = ({ text }: { text: string }) =>
  Array.from(text).map((character, index, all) => (
    <span key={`${all.length - index} ${character}`} className="xn-char">
      {character}
    </span>
  ));
