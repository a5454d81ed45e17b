/*
 * Lists teams with their scores and gives each a minus and a plus button, which hand one shared
 * amount to `onAdd`. The amount is held here as an edit over a default of 10, while the scores are
 * only drawn from `teams`: a press changes a shown score once the parent passes new teams. When
 * `onAdd` answers false, a toast says so.
 */
import { ViewerName } from '@/core/kit/ViewerName';
import { AmountField } from '../forms/AmountField';
import { useEdits } from '../forms/useEdits';
import { IconButton } from '../kit/controls/IconButton';
import { Icon } from '../kit/drawings/Icon';
import { toast } from '../kit/windows/toast';
import type { ChallengeTeam } from '../model/challenges/teamChallenge';
import { formatHe } from '../model/text/numbers';
import { translate } from '../model/text/translate';
import './TeamPointsAdjuster.css';

interface TeamPointsAdjusterProps {
  teams: readonly Pick<ChallengeTeam, 'name' | 'color' | 'score' | 'mvp'>[];
  /** Gives a team points, or takes some. Answers whether it worked. */
  onAdd: (team: number, points: number) => Promise<boolean>;
  /**
   * Blocks the plus and minus buttons; the amount can still be edited.
   */
  disabled?: boolean;
  /** Under this name the points of a press stay as they are when another page is looked at. */
  keepAs?: string;
}

/**
 * The amount until it is edited. It stands outside the component, so every render passes the same
 * object.
 */
const usual = { amount: 10 };

/** The teams with their scores, and points by hand. */
export function TeamPointsAdjuster({ teams, onAdd, disabled = false, keepAs }: TeamPointsAdjusterProps) {
  const { value, edit } = useEdits(usual, { keepAs });
  const { amount } = value;
  // `team` is the place in `teams`, and the sign of `points` is the direction: with an amount of
  // 25, minus sends -25. A failure must come back as false, since a rejected `onAdd` would skip
  // the toast.
  const add = async (team: number, points: number) => {
    if (!(await onAdd(team, points))) toast.error(translate('הנקודות לא עודכנו. נסה שוב.'));
  };
  return (
    <div className="stack stack-sm">
      <AmountField
        label={translate('נקודות ללחיצה')}
        value={amount}
        min={1}
        max={1_000_000}
        onChange={typed => edit({ amount: Math.round(typed) })}
      />
      <ul className="team-points">
        {teams.map(({ name, color, score, mvp }, team) => (
          <li key={team}>
            <span className="team-points-dot own-colors" style={{ background: color }} />
            <span className="team-points-who">
              <span className="cut" dir="auto">
                {name}
              </span>
              {mvp && (
                <span className="team-points-mvp" data-tip={translate('תרם הכי הרבה')}>
                  <Icon name="crown" size={14} />
                  <ViewerName name={mvp.name} />
                </span>
              )}
            </span>
            <strong className="tabular">{formatHe(score)}</strong>
            <IconButton
              size="sm"
              icon="minus"
              label={translate('הורד {0} מ{1}', formatHe(amount), name)}
              disabled={disabled}
              onClick={() => add(team, -amount)}
            />
            <IconButton
              size="sm"
              icon="plus"
              label={translate('הוסף {0} ל{1}', formatHe(amount), name)}
              disabled={disabled}
              onClick={() => add(team, amount)}
            />
          </li>
        ))}
      </ul>
    </div>
  );
}
