/*
 * Edits the teams of a gift battle and the gifts that score for each. It holds no state of its
 * own: every change builds a new list from `teams` and hands it to `onChange`, and the result
 * comes back as a prop. It also warns when one gift belongs to several teams, without forbidding
 * it.
 */
import { AddTeamButton } from '@/core/games/AddTeamButton';
import { GiftChooser } from '@/core/games/GiftChooser';
import { leastTeams, TeamEditRow, teamLabel } from '@/core/games/TeamEditRow';
import { Button } from '@/core/kit/controls/Button';
import { Notice } from '@/core/kit/Notice';
import type { GiftBattleConfig } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import { useGifts } from '@/overlay/gifts';
import { newBattleTeam } from './newBattleTeam';
import { sharedGifts } from './sharedGifts';

type Teams = GiftBattleConfig['teams'];

/**
 * At five gifts the button for another one disappears.
 */
const mostGifts = 5;

/** The teams, each with the gifts that score for it. */
export function BattleTeams({ teams, onChange }: { teams: Teams; onChange: (teams: Teams) => void }) {
  const { gifts: catalogue } = useGifts();
  // Worked out from the present teams on each render, so the warning comes and goes while the
  // gifts are being edited.
  const shared = sharedGifts(teams);
  return (
    <div className="stack">
      {teams.map((team, index) => {
        const { gifts } = team;
        // `with` copies the list and replaces this one team, so the `teams` that came in stay
        // unchanged. Fields that aren't passed keep their values.
        const change = (fields: Partial<Teams[number]>) =>
          onChange(teams.with(index, { ...team, ...fields }));
        // Teams and gifts are keyed by position, since names may be empty or equal and there is no
        // id. A team's last gift can't be removed, though its field can be blank, as a newly added
        // one is. Such blanks are dropped on saving, in the rules form.
        return (
          <fieldset key={index} className="stack stack-sm battle-team">
            <legend>{translate('קבוצה {0}', index + 1)}</legend>
            <TeamEditRow
              {...{ team, index }}
              isNeeded={teams.length <= leastTeams}
              onChange={change}
              onRemove={() => onChange(teams.toSpliced(index, 1))}
            />
            <div className="row">
              {gifts.map((gift, place) => (
                <GiftChooser
                  key={place}
                  value={gift}
                  gifts={catalogue}
                  label={translate('מתנה של {0}', teamLabel(team, index))}
                  onChange={name => change({ gifts: gifts.with(place, name) })}
                  onRemove={gifts.length > 1 ? () => change({ gifts: gifts.toSpliced(place, 1) }) : undefined}
                />
              ))}
              {gifts.length < mostGifts && (
                <Button size="sm" icon="plus" onClick={() => change({ gifts: [...gifts, ''] })}>
                  {translate('מתנה')}
                </Button>
              )}
            </div>
          </fieldset>
        );
      })}
      <AddTeamButton count={teams.length} onAdd={() => onChange([...teams, newBattleTeam(teams)])} />
      {shared.length > 0 && (
        <Notice kind="warn">
          {translate('{0} נמצאת אצל יותר מקבוצה אחת, אז היא תיתן נקודות לכולן.', withCommas(shared))}
        </Notice>
      )}
    </div>
  );
}
