import type { CanvasRect } from '../model/studio/canvasRect';
import { currentLanguage, translate } from '../model/text/translate';
import './SafeZoneLayer.css';

/** What covers a zone is known by where it lies. */
function safeZoneLabel({ y, h }: CanvasRect): string {
  if (y <= 0.5) return translate('כותרת TikTok');
  return translate(y + h >= 99.5 ? 'שורת התגובות' : 'כפתורי TikTok');
}

/** Marks the parts of a canvas that the TikTok app covers on a phone. */
export function SafeZoneLayer({ zones }: { zones: readonly CanvasRect[] }) {
  return (
    <div className="zones" dir={currentLanguage().dir} aria-hidden="true">
      {zones.map(zone => {
        const { x, y, w, h } = zone;
        return (
          <div
            key={`${x} ${y} ${w} ${h}`}
            className={h > w * 1.5 ? 'zone zone-upright' : 'zone'}
            style={{ left: `${x}%`, top: `${y}%`, width: `${w}%`, height: `${h}%` }}
          >
            <span>{safeZoneLabel(zone)}</span>
          </div>
        );
      })}
    </div>
  );
}
