/*
 * Draws a support link as a card: a glyph on a disc beside a title row, the link and an optional
 * note. The title row can hold a title, a service name or both, and is left out when there is
 * neither.
 */
import { TextLine } from '@/overlay/text/TextLine';
import type { SupportTexts } from './rules';
import { SupportGlyph } from './SupportGlyph';

interface SupportCardProps extends SupportTexts {
  /** Says also the name of the service. */
  named?: boolean;
}

export function SupportCard({ title, link, note, mark, named = false }: SupportCardProps) {
  const service = named && mark.platform?.name;
  // An empty glyph becomes a heart, because SupportGlyph draws nothing for it and the card would
  // lose its badge.
  return (
    <div className="su-card" data-panel="own" data-glow-part="card">
      <SupportGlyph mark={{ ...mark, glyph: mark.glyph || '♥' }} badge />
      <div className="su-words">
        {(title || service) && (
          <span className="su-title">
            {title && <TextLine text={title} />}
            {service && (
              <span>
                {title && '· '}
                <bdi>{service}</bdi>
              </span>
            )}
          </span>
        )}
        <b className="su-link" dir="ltr">
          {link}
        </b>
        {note && <TextLine text={note} className="su-note" />}
      </div>
    </div>
  );
}
