/*
 * Draws one candidate's card and lets it enter and leave as a whole, because the transition's
 * props go on the outermost element. The look's id decides on the decorations and on where the
 * reason stands: halo puts a fixed phrase in the tag and the reason below the name, the other
 * looks put the reason in the tag itself.
 */
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { FittedName } from '@/overlay/text/FittedName';
import type { TransitionChoice } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import type { Candidate } from './rules';

interface ShowcaseTurnProps {
  candidate: Candidate;
  /**
   * An id from showcaseThemes, compared here as plain text, so renaming one there means changing
   * it here as well.
   */
  look: string;
  /**
   * Turns false for the last exitMs of a turn, while the card is still on the page.
   */
  shown: boolean;
  choice: TransitionChoice;
}

const speedLines = 6;

/** One viewer in the spotlight, from the entrance to the exit. */
export function ShowcaseTurn({ candidate: { user, why }, look, shown, choice }: ShowcaseTurnProps) {
  const { mounted, props: transition } = useTransition(shown, choice);
  // The test is on mounted and not on shown, since leaving as soon as shown is false would cut off
  // the exit.
  if (!mounted) return null;
  const isHalo = look === 'halo';
  return (
    <div className="vsh-turn" {...transition}>
      {look === 'spot' && <i className="vsh-cone" />}
      <div
        className="vsh-card"
        data-panel={look === 'polaroid' ? 'own' : ''}
        data-glow-part={look === 'polaroid' ? 'card' : undefined}
      >
        {look === 'polaroid' && <i className="vsh-tape" />}
        <div className="vsh-picture">
          {isHalo && (
            <>
              <i className="vsh-halo" />
              {Array.from({ length: speedLines }, (_, i) => (
                <i key={i} className="vsh-speed" />
              ))}
            </>
          )}
          <Face user={user} className="vsh-face" />
          {isHalo && (
            <span className="vsh-star" data-own-color="" aria-hidden="true">
              ★
            </span>
          )}
        </div>
        <span className="vsh-tag" dir="auto">
          {isHalo ? `· ${translate('בזרקור')} ·` : why}
        </span>
        <FittedName name={user.name} className="vsh-name" />
        {isHalo && (
          <span className="vsh-why" dir="auto">
            {why}
          </span>
        )}
        <i className="vsh-line" />
      </div>
    </div>
  );
}
