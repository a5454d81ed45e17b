/*
 * Lets the streamer set the rules of the next battle and open its gates. One form holds the
 * values: chips, text fields and the fields made by ruleFields all work on it, so they show and
 * change the same setup. The start button then sends that setup as a whole, after emptied commands
 * have been filled in again. A battle that is still going on is not ended silently: the button is
 * given a question to ask first.
 */
import { TextField } from '@/core/forms/TextField';
import { DurationChips } from '@/core/games/DurationChips';
import { MoreOptions } from '@/core/games/MoreOptions';
import { PointsOffNotice } from '@/core/games/PointsOffNotice';
import { ruleFields } from '@/core/games/ruleFields';
import { StartRound } from '@/core/games/StartRound';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { Field } from '@/core/kit/controls/Field';
import { translate } from '@/core/model/text/translate';
import { isRoyaleActive, type RoyaleSetup, type RoyaleState, royaleDefaults, shownCommands } from '../rules';
import { royaleSetupSchema } from '../setupSchema';

/**
 * What the form needs from outside: the setup to begin with, the state of the battle, and the
 * means to send.
 */
interface RoyaleFormProps {
  /**
   * Undefined means that the usual rules fill the form. The default of the parameter does this,
   * and it would not catch a null.
   */
  stored: RoyaleSetup | undefined;
  /**
   * Null when there is no battle. One that is over counts as little: just an active one brings up
   * the question, as a new start ends it without a winner and gives the entry points back.
   */
  battle: RoyaleState | null;
  /** Viewers have points. */
  hasPoints: boolean;
  /**
   * Goes on to the start button; the fields themselves send nothing through it.
   */
  game: GameOpRunner;
}

/** The rules of the next battle. */
export function RoyaleForm({ stored = royaleDefaults, battle, hasPoints, game }: RoyaleFormProps) {
  const form = useRoundForm('battleRoyale', stored);
  const { value, edit } = form;
  // Both get the setup's schema along with the form, so the fields below name no limits of their
  // own. Where 0 turns a rule off, their hints say so.
  const { whole, toggle } = ruleFields(form, royaleSetupSchema);
  // For display in the two command fields alone. Typing changes the form's own value, and that
  // value is what gets sent.
  const shown = shownCommands(value);

  // The notice about missing points depends on the sum of entry, reward and shield price: a reward
  // of 100 is enough to show it, and with all three at 0 the battle needs no points. Gifts for
  // shields and revivals are paid in coins and do not count here. On sending, commands lose the
  // spaces around them, and one made of spaces alone becomes the usual command.
  return (
    <>
      <Field label={translate('זמן כניסה לזירה')}>
        <DurationChips
          options={[15, 30, 60, 120]}
          value={value.joinSec}
          onChange={joinSec => edit({ joinSec })}
        />
      </Field>
      <Field label={translate('סערה כל')}>
        <DurationChips
          options={[5, 8, 12, 20]}
          value={value.roundSec}
          onChange={roundSec => edit({ roundSec })}
        />
      </Field>
      {whole('stormPct', translate('כמה הסערה מעיפה'), {
        hint: translate('אחוז מהשחקנים שעוד בזירה, לפחות אחד בכל סערה'),
        name: translate('אחוז שנופל בכל סערה'),
        unit: '%',
      })}
      <div className="fields">
        {whole('shieldCoins', translate('מתנה למגן'), {
          hint: translate('מטבעות, 0 = כבוי'),
          name: translate('מטבעות למגן'),
        })}
        {whole('reviveCoins', translate('מתנה לחזרה לחיים'), {
          hint: translate('מטבעות, 0 = כבוי'),
          name: translate('מטבעות לחזרה לחיים'),
        })}
      </div>
      <div className="fields">
        {whole('entry', translate('נקודות לכניסה'), {
          hint: translate('נכנסות לקופה של המנצח'),
        })}
        {whole('reward', translate('פרס למנצח'), {
          hint: translate('נקודות, מעבר לקופה'),
        })}
      </div>
      <MoreOptions title={translate('אפשרויות נוספות')}>
        <div className="fields">
          <TextField
            label={translate('פקודת כניסה')}
            maxLength={30}
            value={shown.join}
            onChange={join => edit({ join })}
          />
          <TextField
            label={translate('פקודת מגן בנקודות')}
            maxLength={30}
            value={shown.shield}
            onChange={shield => edit({ shield })}
          />
        </div>
        {whole('shieldPrice', translate('מחיר מגן בנקודות'), {
          hint: translate('0 = אי אפשר לקנות מגן בנקודות'),
          name: translate('מחיר מגן'),
        })}
        <div className="fields">
          {whole('maxShields', translate('הכי הרבה מגנים לשחקן'), {
            name: translate('מגנים לשחקן'),
          })}
          {whole('maxRevives', translate('חזרות לחיים לשחקן'), {
            name: translate('חזרות לשחקן'),
          })}
        </div>
        {whole('likesPerLuck', translate('לייקים לנקודת מזל'), {
          hint: translate('עד 3 נקודות מזל. מזל מקטין את הסיכוי ליפול, אבל לא מציל. 0 = כבוי'),
        })}
        {whole('maxPlayers', translate('הכי הרבה שחקנים'), {
          hint: translate('0 = בלי הגבלה'),
        })}
        {toggle('followersOnly', translate('רק עוקבים'))}
      </MoreOptions>
      {!hasPoints && value.entry + value.reward + value.shieldPrice > 0 && <PointsOffNotice />}
      <StartRound
        game={game}
        form={form}
        send={() => ({ setup: toSend(value) })}
        ends={
          battle !== null &&
          battle !== undefined &&
          isRoyaleActive(battle) && {
            title: translate('להתחיל קרב חדש?'),
            body: translate('הקרב הנוכחי ייגמר בלי מנצח, ודמי הכניסה יוחזרו.'),
            danger: true,
          }
        }
        done={translate('השערים נפתחו')}
        size="lg"
      >
        {translate('פתח את השערים')}
      </StartRound>
    </>
  );
}

/** Emptied commands are the usual ones again. */
const toSend = (setup: RoyaleSetup): RoyaleSetup => ({
  ...setup,
  join: setup.join.trim() || royaleDefaults.join,
  shield: setup.shield.trim() || royaleDefaults.shield,
});
