import { InputField } from '@/core/forms/InputField';
import { TextField } from '@/core/forms/TextField';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { MoreOptions } from '@/core/games/MoreOptions';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { WholeNumberField } from '@/core/games/WholeNumberField';
import { Button } from '@/core/kit/Button';
import { confirm } from '@/core/kit/confirm';
import { NumberField } from '@/core/kit/NumberField';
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
  const seconds = translate('שנ׳');

  const start = async () => {
    if (value.maxFuseSec <= value.minFuseSec) {
      await confirm({
        title: translate('הפתיל לא תקין'),
        body: translate('הזמן הארוך צריך להיות ארוך מהקצר.'),
        confirmLabel: translate('הבנתי'),
      });
      return;
    }
    const sure =
      !round ||
      !isPotatoActive(round) ||
      (await confirm({
        title: translate('להתחיל משחק חדש?'),
        body: translate('המשחק הנוכחי ייגמר, והטבלה תתאפס.'),
        confirmLabel: translate('התחל חדש'),
        danger: true,
      }));
    const setup = { ...value, pass: value.pass.trim() || potatoDefaults.pass };
    if (sure && (await game.run('start', { setup }, translate('הפצצה בדרך')))) form.taken();
  };

  return (
    <>
      <WholeNumberField
        label={translate('כמה סיבובים')}
        value={value.rounds}
        min={1}
        max={50}
        onChange={rounds => edit({ rounds })}
      />
      <div className="fields">
        <WholeNumberField
          label={translate('פתיל לפחות')}
          value={value.minFuseSec}
          min={5}
          max={600}
          unit={seconds}
          onChange={minFuseSec => edit({ minFuseSec })}
        />
        <WholeNumberField
          label={translate('פתיל לכל היותר')}
          value={value.maxFuseSec}
          min={6}
          max={900}
          unit={seconds}
          onChange={maxFuseSec => edit({ maxFuseSec })}
        />
      </div>
      <WholeNumberField
        label={translate('מתנה לבריחה')}
        hint={translate('מינימום מטבעות. מי ששולח נהיה חסין, ואם הפצצה אצלו היא נזרקת מיד. 0 = כבוי')}
        name={translate('מטבעות לבריחה')}
        value={value.escapeCoins}
        min={0}
        max={most}
        onChange={escapeCoins => edit({ escapeCoins })}
      />
      <div className="fields">
        <WholeNumberField
          label={translate('קנס למי שנשרף')}
          hint={translate('נקודות, 0 = בלי')}
          value={value.penalty}
          min={0}
          max={most}
          onChange={penalty => edit({ penalty })}
        />
        <WholeNumberField
          label={translate('פרס למי שזרק')}
          hint={translate('נקודות, 0 = בלי')}
          value={value.reward}
          min={0}
          max={most}
          onChange={reward => edit({ reward })}
        />
      </div>
      <MoreOptions title={translate('אפשרויות נוספות')}>
        <TextField
          label={translate('פקודת העברה')}
          hint={translate('גם !pass עובד. אפשר להוסיף @שם כדי לבחור למי.')}
          maxLength={30}
          value={value.pass}
          onChange={pass => edit({ pass })}
        />
        <WholeNumberField
          label={translate('כל לייק שורף מהפתיל')}
          hint={translate('אלפיות שנייה, 0 = לייקים לא עושים כלום')}
          name={translate('לייק שורף')}
          value={value.likeBurnMs}
          min={0}
          max={5000}
          onChange={likeBurnMs => edit({ likeBurnMs })}
        />
        <div className="fields">
          <InputField label={translate('זמן מינימלי עם הפצצה')}>
            <NumberField
              value={value.holdSec}
              min={0}
              max={30}
              step={0.5}
              unit={seconds}
              onChange={holdSec => edit({ holdSec })}
            />
          </InputField>
          <WholeNumberField
            label={translate('חסינות אחרי מתנה')}
            value={value.safeSec}
            min={0}
            max={600}
            unit={seconds}
            onChange={safeSec => edit({ safeSec })}
          />
        </div>
        <div className="fields">
          <WholeNumberField
            label={translate('מי נחשב פעיל')}
            hint={translate('כתב בצ׳אט בזמן הזה')}
            value={value.activeSec}
            min={10}
            max={1800}
            unit={seconds}
            onChange={activeSec => edit({ activeSec })}
          />
          <WholeNumberField
            label={translate('הפסקה בין סיבובים')}
            value={value.pauseSec}
            min={2}
            max={120}
            unit={seconds}
            onChange={pauseSec => edit({ pauseSec })}
          />
        </div>
      </MoreOptions>
      <GameCardFoot>
        <Button
          variant="primary"
          size="lg"
          icon="play"
          busy={game.running === 'start'}
          onClick={() => void start()}
        >
          {translate('התחל משחק')}
        </Button>
      </GameCardFoot>
    </>
  );
}
