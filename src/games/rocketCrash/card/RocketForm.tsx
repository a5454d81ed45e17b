/*
 * Lets the streamer choose the rules and start rounds with them. The inputs edit a draft that
 * useRoundForm begins from the stored setup, and nothing is sent to the game until StartRound is
 * pressed. At that point toSend fills in emptied commands and drops a maximum that does not apply,
 * so the draft may hold values that are not what gets sent. A wrong range of bets shows a notice
 * and disables the button.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { TextField } from '@/core/forms/TextField';
import { DurationChips } from '@/core/games/DurationChips';
import { MoreOptions } from '@/core/games/MoreOptions';
import { ruleFields } from '@/core/games/ruleFields';
import { StartRound } from '@/core/games/StartRound';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { Field } from '@/core/kit/controls/Field';
import { Notice } from '@/core/kit/Notice';
import { betRangeError } from '@/core/model/games/betRange';
import { translate } from '@/core/model/text/translate';
import { isRocketActive, type RocketSetup, type RocketState, rocketDefaults, shownCommands } from '../rules';
import { rocketSetupSchema } from '../setupSchema';
import { BetFields } from './BetFields';

/**
 * With no stored setup the form begins from rocketDefaults. The round is needed only to know
 * whether starting would break one off.
 */
interface RocketFormProps {
  stored: RocketSetup | undefined;
  round: RocketState | null;
  game: GameOpRunner;
}

/** The rules of the next rounds. */
export function RocketForm({ stored = rocketDefaults, round, game }: RocketFormProps) {
  // The draft and its edit function are shared with BetFields, so the bets and the other rules end
  // up in one setup.
  const form = useRoundForm('rocketCrash', stored);
  const { value, edit } = form;
  // Three kinds of input for rules, all bound to the same draft and schema: number takes the delay
  // of the broadcast, whole the coins and the highest multiplier, toggle the followers rule.
  const { number, whole, toggle } = ruleFields(form, rocketSetupSchema);
  // Null when the bets fit together. Otherwise either the maximum is below the minimum, or the
  // usual bet is, in which case the boarding command without a number would bring nobody aboard.
  const error = betRangeError(value);
  // Fills the two command fields. The example in the help text goes through toSend first, so it
  // still names a command while the field is empty; it is put in by a function because a $ in a
  // plain replacement string has a special meaning.
  const shown = shownCommands(value);

  // Starting while a round is active asks first, since the start operation clears the current
  // flight and gives back bets that are still open. Without an active round ends is false and no
  // question is passed on. What is sent differs from the draft in small ways: an emptied join
  // becomes rocketDefaults.join, and a maxBet of 500 becomes 0 when the stakes are free.
  return (
    <>
      <ChoiceField
        label={translate('על מה משחקים')}
        options={[
          ['free', translate('בשביל הכבוד')],
          ['points', translate('על נקודות')],
        ]}
        value={value.stakes}
        onChange={stakes => edit({ stakes })}
      />
      <BetFields value={value} edit={edit} />
      <Field label={translate('זמן לעלות לטיל')}>
        <DurationChips
          options={[10, 20, 30, 60]}
          value={value.bettingSec}
          onChange={bettingSec => edit({ bettingSec })}
        />
      </Field>
      <ChoiceField
        label={translate('מהירות הטיל')}
        options={[
          ['slow', translate('איטי')],
          ['normal', translate('רגיל')],
          ['fast', translate('מהיר')],
        ]}
        value={value.speed}
        onChange={speed => edit({ speed })}
      />
      <ChoiceField
        label={translate('כמה מסוכן')}
        hint={translate('פרוע: מתפוצץ מוקדם יותר ולפעמים כבר בהמראה')}
        options={[
          ['low', translate('רגוע')],
          ['normal', translate('רגיל')],
          ['wild', translate('פרוע')],
        ]}
        value={value.risk}
        onChange={risk => edit({ risk })}
      />
      <Field label={translate('הפסקה בין סיבובים')} hint={translate('בלי הפסקה: סיבוב אחד בכל לחיצה')}>
        <DurationChips
          options={[0, 10, 20, 30]}
          none={translate('סיבוב אחד')}
          value={value.autoNextSec}
          onChange={autoNextSec => edit({ autoNextSec })}
        />
      </Field>
      <MoreOptions title={translate('אפשרויות נוספות')}>
        <div className="fields">
          <TextField
            label={translate('פקודת עלייה')}
            maxLength={30}
            value={shown.join}
            onChange={join => edit({ join })}
          />
          <TextField
            label={translate('פקודת קפיצה')}
            maxLength={30}
            value={shown.jump}
            onChange={jump => edit({ jump })}
          />
        </div>
        <p className="small dim">
          {translate('גם !fly ו-!jump עובדים תמיד. צופה יכול לכתוב "!טוס 100 2" כדי לקפוץ לבד ב-2×.').replace(
            rocketDefaults.join,
            () => shownCommands(toSend(value)).join,
          )}
        </p>
        {whole('parachuteCoins', translate('מתנה שנותנת מצנח'), {
          hint: translate('מינימום מטבעות. 0 = מתנות לא עושות כלום. מתנה לפני ההמראה מעלה גם צופה שלא הימר.'),
          name: translate('מטבעות למצנח'),
        })}
        {whole('maxMult', translate('המכפיל הכי גבוה'))}
        {number('delaySec', translate('השהיית השידור'), {
          hint: translate('הצופים רואים את הטיל באיחור. קפיצה נמדדת לפי מה שהם ראו.'),
          unit: translate('שנ׳'),
        })}
        {toggle('followersOnly', translate('רק עוקבים'))}
      </MoreOptions>
      {error && (
        <Notice kind="err">
          {error === 'max-below-min'
            ? translate('המקסימום צריך להיות גדול מהמינימום, או 0.')
            : translate('ההימור הרגיל קטן מהמינימום, אז פקודת העלייה בלי מספר לא תעלה אף אחד.')}
        </Notice>
      )}
      <StartRound
        game={game}
        form={form}
        send={() => ({ setup: toSend(value) })}
        ends={
          round !== null &&
          round !== undefined &&
          isRocketActive(round) && {
            title: translate('להתחיל מחדש?'),
            body: translate('הסיבוב הנוכחי ייעצר, והימורים שעוד לא שולמו יוחזרו.'),
            confirmLabel: translate('התחל מחדש'),
            danger: true,
          }
        }
        done={translate('הטיל על כן השיגור')}
        size="lg"
        disabled={error !== null}
      >
        {translate('התחל סיבובים')}
      </StartRound>
    </>
  );
}

/** Emptied commands are the usual ones again, and only bets of points have a limit. */
const toSend = (setup: RocketSetup): RocketSetup => ({
  ...setup,
  join: setup.join.trim() || rocketDefaults.join,
  jump: setup.jump.trim() || rocketDefaults.jump,
  maxBet: setup.stakes === 'points' ? setup.maxBet : 0,
});
