import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { FittedName } from '@/overlay/moments/FittedName';
import type { TransitionChoice } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import type { Candidate } from './rules';

interface ShowcaseTurnProps {
  candidate: Candidate;
  look: string;
  shown: boolean;
  choice: TransitionChoice;
}

const speedLines = 6;

/** One viewer in the spotlight, from the entrance to the exit. */
export function ShowcaseTurn({ candidate: { user, why }, look, shown, choice }: ShowcaseTurnProps) {
  const { mounted, props: transition } = useTransition(shown, choice);
  if (!mounted) return null;
  const isHalo = look === 'halo';
  return (
    <div className="vs-turn" {...transition}>
      {look === 'spot' && <i className="vs-cone" />}
      <div
        className="vs-card"
        data-panel={look === 'polaroid' ? 'own' : ''}
        data-glow-part={look === 'polaroid' ? 'card' : undefined}
      >
        {look === 'polaroid' && <i className="vs-tape" />}
        <div className="vs-picture">
          {isHalo && (
            <>
              <i className="vs-halo" />
              {Array.from({ length: speedLines }, (_, i) => (
                <i key={i} className="vs-speed" />
              ))}
            </>
          )}
          <Face user={user} className="vs-face" />
          {isHalo && (
            <span className="vs-star" data-own-color="" aria-hidden="true">
              ★
            </span>
          )}
        </div>
        <span className="vs-tag" dir="auto">
          {isHalo ? `· ${translate('בזרקור')} ·` : why}
        </span>
        <FittedName name={user.name} className="vs-name" />
        {isHalo && (
          <span className="vs-why" dir="auto">
            {why}
          </span>
        )}
        <i className="vs-line" />
      </div>
    </div>
  );
}
