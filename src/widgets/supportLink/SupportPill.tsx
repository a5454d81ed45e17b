import type { SupportTexts } from './rules';
import { SupportGlyph } from './SupportGlyph';

/** In characters: a longer line would get too small to read, and its note goes under it. */
const longLine = 42;

export function SupportPill({ title, link, note, mark }: SupportTexts) {
  const isLong = (title + link + note).length > longLine;
  return (
    <div
      className="su-bar"
      data-panel="own"
      data-glow-part="card"
      data-tall={note && isLong ? '' : undefined}
    >
      <div className="su-line">
        <SupportGlyph mark={mark} />
        {title && (
          <span className="su-title" dir="auto">
            {title}
          </span>
        )}
        <b className="su-link" dir="ltr">
          {link}
        </b>
      </div>
      {note && (
        <span className="su-note">
          {!isLong && '· '}
          <bdi>{note}</bdi>
        </span>
      )}
    </div>
  );
}
