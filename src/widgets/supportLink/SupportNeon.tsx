/*
 * Draws a support link as a sign, with glyph and title in a head, the link below and the note
 * last; an empty title or note leaves no element behind.
 */
import { TextLine } from '@/overlay/text/TextLine';
import type { SupportTexts } from './rules';
import { SupportGlyph } from './SupportGlyph';

export const SupportNeon = ({ title, link, note, mark }: SupportTexts) => (
  <div className="su-sign" data-panel="own" data-glow-part="card">
    <div className="su-head">
      <SupportGlyph mark={mark} />
      {title && <TextLine text={title} className="su-title" />}
    </div>
    <b className="su-link" dir="ltr">
      {link}
    </b>
    {note && <TextLine text={note} className="su-note" />}
  </div>
);
