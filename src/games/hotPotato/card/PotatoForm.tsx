import { TextField } from '@/core/forms/TextField';
import { MoreOptions } from '@/core/games/MoreOptions';
import { ruleFields } from '@/core/games/ruleFields';
import { StartRound } from '@/core/games/StartRound';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { confirm } from '@/core/kit/windows/confirm';
import { translate } from '@/core/model/text/translate';
import { isPotatoActive, type PotatoSetup, type PotatoState, potatoDefaults } from '../rules';

interface PotatoFormProps {
  stored: PotatoSetup | undefined;
  round: PotatoState | null;
  game: GameOpRunner;
}

const most = 1_000_000;

/** The rules of the next game. */
export function PotatoForm({ stored = potatoDefaults, round, game }: PotatoFormProps) {
  const form = useRoundForm('hotPotato', stored);
  const { value, edit } = form;
  const { number, whole } = ruleFields(form);
  const seconds = translate('שנ׳');

  const send = () => {
    if (value.maxFuseSec <= value.minFuseSec) {
      void confirm({
        title: translate('הפתיל לא תקין'),
        body: translate('הזמן הארוך צריך להיות ארוך מהקצר.'),
        confirmLabel: translate('הבנתי'),
        notice: true,
      });
      return null;
    }
    return { setup: { ...value, pass: value.pass.trim() || potatoDefaults.pass } };
  };

  return (
    <>
      {whole('rounds', translate('כמה סיבובים'), { min: 1, max: 50 })}
      <div className="fields">
        {whole('minFuseSec', translate('פתיל לפחות'), { min: 5, max: 600, unit: seconds })}
        {whole('maxFuseSec', translate('פתיל לכל היותר'), { min: 6, max: 900, unit: seconds })}
      </div>
      {whole('escapeCoins', translate('מתנה לבריחה'), {
        hint: translate('מינימום מטבעות. מי ששולח נהיה חסין, ואם הפצצה אצלו היא נזרקת מיד. 0 = כבוי'),
        name: translate('מטבעות לבריחה'),
        min: 0,
        max: most,
      })}
      <div className="fields">
        {whole('penalty', translate('קנס למי שנשרף'), {
          hint: translate('נקודות, 0 = בלי'),
          min: 0,
          max: most,
        })}
        {whole('reward', translate('פרס למי שזרק'), {
          hint: translate('נקודות, 0 = בלי'),
          min: 0,
          max: most,
        })}
      </div>
      <MoreOptions title={translate('אפשרויות נוספות')}>
        <TextField
          label={translate('פקודת העברה')}
          hint={translate('גם !pass עובד. אפשר להוסיף @שם כדי לבחור למי.')}
          maxLength={30}
          value={value.pass}
          onChange={pass => edit({ pass })}
        />
        {whole('likeBurnMs', translate('כל לייק שורף מהפתיל'), {
          hint: translate('אלפיות שנייה, 0 = לייקים לא עושים כלום'),
          name: translate('לייק שורף'),
          min: 0,
          max: 5000,
        })}
        <div className="fields">
          {number('holdSec', translate('זמן מינימלי עם הפצצה'), {
            min: 0,
            max: 30,
            step: 0.5,
            unit: seconds,
          })}
          {whole('safeSec', translate('חסינות אחרי מתנה'), { min: 0, max: 600, unit: seconds })}
        </div>
        <div className="fields">
          {whole('activeSec', translate('מי נחשב פעיל'), {
            hint: translate('כתב בצ׳אט בזמן הזה'),
            min: 10,
            max: 1800,
            unit: seconds,
          })}
          {whole('pauseSec', translate('הפסקה בין סיבובים'), { min: 2, max: 120, unit: seconds })}
        </div>
      </MoreOptions>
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
