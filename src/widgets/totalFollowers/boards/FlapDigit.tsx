/*
 * Shows a digit as two halves and, when it changes, adds two more: the old digit falls and the new
 * one lands. The number of flips is part of their keys, so each flip makes new elements and their
 * movement starts over.
 */
import { useState } from 'react';

/** One tile of a split-flap board. */
export function FlapDigit({ digit }: { digit: string }) {
  // With 0 flips there are no moving halves, so a tile that has just come stands still.
  const [flap, setFlap] = useState({ digit, before: digit, flips: 0 });
  // Set during render, so React renders again before anything is painted; the comparison ends the
  // loop. From 3 to 4 the state becomes digit 4, before 3, flips 1.
  if (flap.digit !== digit) setFlap({ digit, before: flap.digit, flips: flap.flips + 1 });
  const { before, flips } = flap;
  return (
    <span className="xt-tile" data-own-color="">
      <span className="xt-half">{flap.digit}</span>
      <span className="xt-half xt-lower">{before}</span>
      {flips > 0 && (
        <>
          <span key={`falls ${flips}`} className="xt-half xt-falls">
            {before}
          </span>
          <span key={`lands ${flips}`} className="xt-half xt-lower xt-lands">
            {flap.digit}
          </span>
        </>
      )}
      <i className="xt-hinge" />
    </span>
  );
}
