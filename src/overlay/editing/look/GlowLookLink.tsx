import { translate } from '@/core/model/text/translate';
import './GlowLookLink.css';
import { jumpToGlow } from './glowJump';

/** Leads from a widget's own settings to the glow, which stands on the look tab. */
export function GlowLookLink() {
  return (
    <button type="button" className="glow-link" onClick={jumpToGlow}>
      <i />
      {translate('זוהר → בלשונית מראה')}
    </button>
  );
}
