import type { SupportTexts } from './rules';
import { SupportGlyph } from './SupportGlyph';

export const SupportNeon = ({ title, link, note, mark }: SupportTexts) => (
  <div className="su-sign" data-panel="own" data-glow-part="card">
    <div className="su-head">
      <SupportGlyph mark={mark} />
      {title && (
        <span className="su-title" dir="auto">
          {title}
        </span>
      )}
    </div>
    <b className="su-link" dir="ltr">
      {link}
    </b>
    {note && (
      <span className="su-note" dir="auto">
        {note}
      </span>
    )}
  </div>
);
