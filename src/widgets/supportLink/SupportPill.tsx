import { TextLine } from '@/overlay/text/TextLine';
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
        {title && <TextLine text={title} className="su-title" />}
        <b className="su-link" dir="ltr">
          {link}
        </b>
      </div>
      {note && <TextLine text={isLong ? note : `· ${note}`} className="su-note" />}
    </div>
  );
}
