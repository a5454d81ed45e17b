/*
 * Renders the form for the teams game: teams with their commands, points per action, gift rules,
 * target, clock and how long the result stays. The values live in the draft, not here. A field
 * calls edit with the part that changed, and the new draft comes back through the props. Saving
 * first checks the names, then lets the draft tidy and store the whole config. Warnings about
 * commands and about rules that give no points are worked out from the unsaved values, so they
 * follow each edit.
 */
import { memo } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { TextInput } from '@/core/forms/TextInput';
import { AddTeamButton } from '@/core/games/AddTeamButton';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { LengthField } from '@/core/games/LengthField';
import { ResultHoldField } from '@/core/games/ResultHoldField';
import { rangeOf } from '@/core/games/rangeOf';
import { leastTeams, TeamEditRow, teamLabel } from '@/core/games/TeamEditRow';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { Notice } from '@/core/kit/Notice';
import { toast } from '@/core/kit/windows/toast';
import { shownCommand } from '@/core/model/chat/shownCommand';
import type { TeamsConfig } from '@/core/model/data/appData';
import { teams as teamsSchema } from '@/core/model/schemas/games';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { GiftPoints } from './GiftPoints';
import { newTeam } from './newTeam';
import { type TeamsDraft, tidyTeams } from './useTeamsDraft';

/**
 * The component is memoized, so these props have to keep their identity while nothing in the form
 * changes; a fresh draft object renders it again.
 */
interface RulesColumnProps {
  draft: TeamsDraft;
  /** Changes wait for the next round. */
  isUnderWay: boolean;
  /**
   * Decides the note at the save bar, which stands there before anything is saved; isUnderWay
   * picks the message after a save.
   */
  isRunning: boolean;
}

/**
 * Wrapped in a function because the labels need the dictionary, which may not be set yet when the
 * module loads. The keys are those of the stored rates.
 */
const teamRateRows = translatedOnce((): [keyof TeamsConfig['rates'], string][] => [
  ['coins', translate('לכל מטבע במתנה')],
  ['likes', translate('לכל לייק')],
  ['follows', translate('לעוקב חדש')],
  ['shares', translate('לשיתוף')],
]);

/** The card's form. It stands still while gifts move the scores beside it. */
export const RulesColumn = memo(function RulesColumn({ draft, isUnderWay, isRunning }: RulesColumnProps) {
  const { value, edit } = draft;
  const { teams, rates, target, durationSec, resultSec } = value;
  const points = translate('נק׳');

  const save = () => {
    // A name of mere blanks counts as missing, because tidyTeams trims names on the way to the
    // store. Returning here keeps the draft unsaved and open for the fix.
    if (teams.some(({ name }) => !name.trim())) return toast.error(translate('לכל קבוצה צריך שם'));
    const success = isUnderWay ? translate('נשמר. השינויים ייכנסו בסבב הבא') : translate('הקבוצות נשמרו');
    // The fields may hold stray blanks and half-filled gift rules while typing; tidyTeams takes
    // them out as part of the save, not on each edit.
    void draft.save({ normalize: tidyTeams, success });
  };

  return (
    <>
      <div className="stack stack-sm">
        {teams.map((team, index) => {
          // A change keeps the team at its index. Removal goes through draft.removeTeam instead of
          // edit, since gift rules and keys point to teams by index and have to move up with them.
          const change = (fields: Partial<typeof team>) =>
            edit({ teams: teams.with(index, { ...team, ...fields }) });
          return (
            <TeamEditRow
              key={index}
              {...{ team, index }}
              isNeeded={teams.length <= leastTeams}
              onChange={change}
              onRemove={() => draft.removeTeam(index)}
            >
              <TextInput
                value={team.command}
                onChange={command => change({ command })}
                maxLength={20}
                placeholder={shownCommand(translate('!פקודה'), '!פקודה', '!command')}
                label={translate('הפקודה להצטרפות ל{0}', teamLabel(team, index))}
                spellCheck={false}
              />
            </TeamEditRow>
          );
        })}
        <AddTeamButton count={teams.length} onAdd={() => edit({ teams: [...teams, newTeam(teams)] })} />
        <CommandWarning teams={teams} />
      </div>

      <h4>{translate('מה חבר בקבוצה מביא לה')}</h4>
      <div className="fields">
        {teamRateRows().map(([rate, label]) => (
          <AmountField
            key={rate}
            label={label}
            value={rates[rate]}
            {...rangeOf(teamsSchema.shape.rates, rate)}
            step={rate === 'likes' ? 0.1 : 1}
            unit={points}
            onChange={amount => edit({ rates: { ...rates, [rate]: amount } })}
          />
        ))}
      </div>
      <GiftPoints config={value} onChange={giftPoints => edit({ giftPoints })} />
      {scoresNothing(value) && (
        <Notice kind="warn">{translate('שום דבר עוד לא נותן נקודות. קבע ניקוד לחברים או הוסף מתנה.')}</Notice>
      )}

      <AmountField
        label={translate('יעד לניצחון (לא חובה)')}
        hint={target ? translate('הקבוצה הראשונה שמגיעה ליעד מנצחת מיד') : translate('0: בלי יעד')}
        value={target}
        {...rangeOf(teamsSchema, 'target')}
        unit={points}
        onChange={next => edit({ target: Math.round(next) })}
      />
      <LengthField
        label={translate('שעון (לא חובה)')}
        hint={
          durationSec
            ? translate('כשהזמן נגמר, הקבוצה המובילה מנצחת')
            : translate('0: בלי שעון, הסבב נמשך עד שתסיים אותו')
        }
        value={durationSec}
        {...rangeOf(teamsSchema, 'durationSec')}
        onChange={seconds => edit({ durationSec: seconds })}
      />
      <ResultHoldField value={resultSec} onChange={seconds => edit({ resultSec: seconds })} />
      <GameCardFoot>
        <SaveBar
          draft={draft}
          onSave={save}
          note={isRunning ? translate('שינויים ייכנסו בסבב הבא') : undefined}
        />
      </GameCardFoot>
    </>
  );
});

/**
 * Shows at most one warning, and the one about doubles goes first.
 */
function CommandWarning({ teams }: Pick<TeamsConfig, 'teams'>) {
  // Compared without outer blanks and without case, so "!Red " and "!red" are the same command.
  const commands = teams.map(({ command }) => command.trim().toLowerCase());
  // Empty commands are left out before looking for doubles, or two teams without a command would
  // count as sharing one.
  const given = commands.filter(Boolean);
  if (new Set(given).size < given.length)
    return (
      <Notice kind="warn">{translate('לשתי קבוצות יש אותה פקודה, אז צופים יצטרפו רק לראשונה מהן.')}</Notice>
    );
  // With "!red" and an empty command, one of two is given, so the last warning shows.
  if (given.length === commands.length) return null;
  return <Notice kind="warn">{translate('לקבוצה בלי פקודה אי אפשר להצטרף מהצ׳אט.')}</Notice>;
}

/**
 * A gift rule without a gift or with 0 points counts for nothing here, as tidyTeams drops it on
 * saving. Negative points do count, as they move a score.
 */
const scoresNothing = ({ rates, giftPoints }: TeamsConfig): boolean =>
  Object.values(rates).every(rate => rate <= 0) &&
  !giftPoints.some(({ gift, points }) => gift.trim() && points !== 0);
