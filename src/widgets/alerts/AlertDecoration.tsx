/*
 * Picks the extra elements a theme puts around its card; an id without a case gets none. They are
 * mostly bare elements whose look is left to the CSS. The word is used by the comic theme alone.
 */
import type { CSSProperties } from 'react';

/** What a theme draws around its card. */
export function AlertDecoration({ theme, word }: { theme: string; word: string }) {
  switch (theme) {
    case 'hologram':
      return (
        <i className="al-projector">
          <i className="al-cone" />
          <i className="al-base" />
        </i>
      );
    case 'loot':
      return <i className="al-beam" />;
    case 'neon':
      return <i className="al-tube" />;
    // AlertCardBody drops its caption in this theme, so the word stands only here. Its length goes
    // to the CSS as --letters: 'WOW!' gives 4.
    case 'comic':
      return (
        <div className="al-burst">
          <i />
          <i />
          <b dir="auto" data-own-color="" style={{ '--letters': word.length } as CSSProperties}>
            {word}
          </b>
        </div>
      );
    case 'royal':
      return (
        <>
          <i className="al-rod" />
          <i className="al-rod" />
        </>
      );
    // The corner's name is both the key and the value the CSS can place it by.
    case 'cyber':
      return ['top-left', 'top-right', 'bottom-left', 'bottom-right'].map(corner => (
        <i key={corner} className="al-bracket" data-corner={corner} />
      ));
    default:
      return null;
  }
}
