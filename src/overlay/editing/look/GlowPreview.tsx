import { type CSSProperties, useEffect, useState } from 'react';
import { translate } from '@/core/model/text/translate';
import { type GlowSpec, glowAttrs, glowVars, type LookWidget, panelLook } from '@/overlay/looks';
import { GlowHalo } from '@/overlay/stage/GlowHalo';
import '@/overlay/stage/stage.css';
import './GlowPreview.css';

const flareEveryMs = 2600;

/** The glow on a card that stands for the widget, with its motion. */
export function GlowPreview({ widget, glow }: { widget: LookWidget; glow: GlowSpec }) {
  const [flares, setFlares] = useState(0);
  const flaring = glow.anim === 'flare';
  useEffect(() => {
    if (!flaring) return;
    const timer = setInterval(() => setFlares(count => count + 1), flareEveryMs);
    return () => clearInterval(timer);
  }, [flaring]);

  // What the design draws by itself can't be shown here, so the nearest style stands for it.
  const drawn: GlowSpec = { ...glow, style: glow.style === 'theme' ? 'soft' : glow.style };
  const style = { '--u': '1.3px', ...glowVars(drawn), color: panelLook(widget).textColor || '#ffffff' };
  return (
    <div className="glow-preview" role="img" aria-label={translate('תצוגה מקדימה של הזוהר')}>
      <div className="stage-widget glow-card" {...glowAttrs(drawn)} style={style as CSSProperties}>
        <GlowHalo glow={drawn} eventKey={String(flares)} />
        <div className="glow-card-in" data-glow-part="card">
          <i className="glow-gift" data-glow-part="art" />
          <span>
            <b>TAVRO</b>
            <small>{translate('תודה על המתנה!')}</small>
          </span>
          <b dir="ltr">×99</b>
        </div>
      </div>
    </div>
  );
}
