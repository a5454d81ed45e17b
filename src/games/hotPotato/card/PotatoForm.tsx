/*
 * Edits the rules of a potato game and starts it. The fields work on one shared form value, seeded
 * from the stored setup or the defaults, and the schema is handed to the field helpers along with
 * it. On start, the send function checks and tidies that value and returns the setup. If a game is
 * still going, the start button also gets a question to ask, because a new game ends the old one
 * and clears its board.
 */
import { TextField } from '@/core/forms/TextField';
import { MoreOptions } from '@/core/games/MoreOptions';
import { PointsOffNotice } from '@/core/games/PointsOffNotice';
import { ruleFields } from '@/core/games/ruleFields';
import { StartRound } from '@/core/games/StartRound';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { confirm } from '@/core/kit/windows/confirm';
import { translate } from '@/core/model/text/translate';
import { isPotatoActive, type PotatoSetup, type PotatoState, potatoDefaults, shownPass } from '../rules';
import { potatoSetupSchema } from '../setupSchema';

interface PotatoFormProps {
  /**
   * Undefined falls back to the defaults.
   */
  stored: PotatoSetup | undefined;
  /**
   * Null means there is no game that a start could end, so no question is passed on.
   */
  round: PotatoState | null;
  /** Viewers have points. */
  hasPoints: boolean;
  game: GameOpRunner;
}

/** The rules of the next game. */
export function PotatoForm({ stored = potatoDefaults, round, hasPoints, game }: PotatoFormProps) {
  const form = useRoundForm('hotPotato', stored);
  const { value, edit } = form;
  // Whole is used for counts and full seconds, number for the holding time, which moves in steps
  // of 0.5.
  const { number, whole } = ruleFields(form, potatoSetupSchema);
  const seconds = translate('שנ׳');

  // Gives the arguments of the start, or null when the fuse range is wrong.
  const send = () => {
    // Equal times are refused too: 20 and 20 leave no range to draw from. The engine turns such a
    // setup down as invalid, and here the streamer is told why. The dialog is not awaited, so null
    // is returned while it is still open.
    if (value.maxFuseSec <= value.minFuseSec) {
      void confirm({
        title: translate('הפתיל לא תקין'),
        body: translate('הזמן הארוך צריך להיות ארוך מהקצר.'),
        confirmLabel: translate('הבנתי'),
        notice: true,
      });
      return null;
    }
    // A command of nothing but spaces becomes the default one, so the game does not start without
    // a command. The trimmed text goes into a copy, not into the form.
    return { setup: { ...value, pass: value.pass.trim() || potatoDefaults.pass } };
  };

  return (
    <>
      {whole('rounds', translate('כמה סיבובים'))}
      <div className="fields">
        {whole('minFuseSec', translate('פתיל לפחות'), { unit: seconds })}
        {whole('maxFuseSec', translate('פתיל לכל היותר'), { unit: seconds })}
      </div>
      {whole('escapeCoins', translate('מתנה לבריחה'), {
        hint: translate('מינימום מטבעות. מי ששולח נהיה חסין, ואם הפצצה אצלו היא נזרקת מיד. 0 = כבוי'),
        name: translate('מטבעות לבריחה'),
      })}
      <div className="fields">
        {whole('penalty', translate('קנס למי שנשרף'), {
          hint: translate('נקודות, 0 = בלי'),
        })}
        {whole('reward', translate('פרס למי שזרק'), {
          hint: translate('נקודות, 0 = בלי'),
        })}
      </div>
      <MoreOptions title={translate('אפשרויות נוספות')}>
        <TextField
          label={translate('פקודת העברה')}
          hint={translate('גם !pass עובד. אפשר להוסיף @שם כדי לבחור למי.')}
          maxLength={30}
          value={shownPass(value.pass)}
          onChange={pass => edit({ pass })}
        />
        {whole('likeBurnMs', translate('כל לייק שורף מהפתיל'), {
          hint: translate('אלפיות שנייה, 0 = לייקים לא עושים כלום'),
          name: translate('לייק שורף'),
        })}
        <div className="fields">
          {number('holdSec', translate('זמן מינימלי עם הפצצה'), {
            step: 0.5,
            unit: seconds,
          })}
          {whole('safeSec', translate('חסינות אחרי מתנה'), { unit: seconds })}
        </div>
        <div className="fields">
          {whole('activeSec', translate('מי נחשב פעיל'), {
            hint: translate('כתב בצ׳אט בזמן הזה'),
            unit: seconds,
          })}
          {whole('pauseSec', translate('הפסקה בין סיבובים'), { unit: seconds })}
        </div>
      </MoreOptions>
      {!hasPoints && value.penalty + value.reward > 0 && <PointsOffNotice />}
      <StartRound
        game={game}
        form={form}
        send={send}
        ends={
          round !== null &&
          isPotatoActive(round) && {
            title: translate('להתחיל משחק חדש?'),
            body: translate('המשחק הנוכחי ייגמר, והטבלה תתאפס.'),
            danger: true,
          }
        }
        done={translate('הפצצה בדרך')}
        size="lg"
      >
        {translate('התחל משחק')}
      </StartRound>
    </>
  );
}
