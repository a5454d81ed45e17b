import type { SupportTexts } from './rules';
import { SupportGlyph } from './SupportGlyph';

interface SupportCardProps extends SupportTexts {
  /** Says also the name of the service. */
  named?: boolean;
}

export function SupportCard({ title, link, note, mark, named = false }: SupportCardProps) {
  const service = named && mark.platform?.name;
  return (
    <div className="su-card" data-panel="own" data-glow-part="card">
      <SupportGlyph mark={{ ...mark, glyph: mark.glyph || '♥' }} badge />
      <div className="su-words">
        {(title || service) && (
          <span className="su-title">
            <bdi>{title}</bdi>
            {title && service && ' · '}
            {service && <bdi>{service}</bdi>}
          </span>
        )}
        <b className="su-link" dir="ltr">
          {link}
        </b>
        {note && (
          <span className="su-note" dir="auto">
            {note}
          </span>
        )}
      </div>
    </div>
  );
}
