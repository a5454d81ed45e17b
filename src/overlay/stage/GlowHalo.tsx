import { type GlowSpec, glowAnimates } from '@/overlay/looks';
import { useHaloFlare } from './useHaloFlare';

interface GlowHaloProps {
  glow: GlowSpec;
  /** A new text is a new event for the halo to flare at. */
  eventKey: string;
}

/** The moving layer of a widget's glow, behind the widget. */
export function GlowHalo({ glow, eventKey }: GlowHaloProps) {
  const flare = useHaloFlare(eventKey, glow.on && glow.anim === 'flare');
  if (!glowAnimates(glow)) return null;
  const rainbow = glow.mode === 'rainbow' && glow.target !== 'text' && glow.style !== 'theme';
  // A new element for each flare, so that its animation begins anew.
  return (
    <i
      key={flare}
      className="gl-halo"
      aria-hidden="true"
      data-rainbow={rainbow ? '' : undefined}
      data-gl-flare={flare > 0 ? '' : undefined}
    >
      <i className="gl-halo-in" />
    </i>
  );
}
