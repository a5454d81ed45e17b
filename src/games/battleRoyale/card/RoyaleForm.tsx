import { TextField } from '@/core/forms/TextField';
import { DurationChips } from '@/core/games/DurationChips';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { MoreOptions } from '@/core/games/MoreOptions';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { WholeNumberField } from '@/core/games/WholeNumberField';
import { Button } from '@/core/kit/Button';
import { confirm } from '@/core/kit/confirm';
import { Field } from '@/core/kit/Field';
import { SwitchRow } from '@/core/kit/SwitchRow';
import { translate } from '@/core/model/text/translate';
import { isRoyaleActive, type RoyaleSetup, type RoyaleState, royaleDefaults } from '../rules';

interface RoyaleFormProps {
  stored: RoyaleSetup | undefined;
  battle: RoyaleState | null;
  game: GameOpRunner;
}

const most = 1_000_000;

/** The rules of the next battle. */
export function RoyaleForm({ stored = royaleDefaults, battle, game }: RoyaleFormProps) {
  const form = useRoundForm('battleRoyale', stored);
  const { value, edit } = form;

  const start = async () => {
    const sure =
      !battle ||
      !isRoyaleActive(battle) ||
      (await confirm({
        title: translate('להתחיל קרב חדש?'),
        body: translate('הקרב הנוכחי ייגמר בלי מנצח, ודמי הכניסה יוחזרו.'),
        confirmLabel: translate('התחל חדש'),
        danger: true,
      }));
    if (sure && (await game.run('start', { setup: toSend(value) }, translate('השערים נפתחו')))) form.taken();
  };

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
      <WholeNumberField
        label={translate('כמה הסערה מעיפה')}
        hint={translate('אחוז מהשחקנים שעוד בזירה, לפחות אחד בכל סערה')}
        name={translate('אחוז שנופל בכל סערה')}
        value={value.stormPct}
        min={5}
        max={80}
        unit="%"
        onChange={stormPct => edit({ stormPct })}
      />
      <div className="fields">
        <WholeNumberField
          label={translate('מתנה למגן')}
          hint={translate('מטבעות, 0 = כבוי')}
          name={translate('מטבעות למגן')}
          value={value.shieldCoins}
          min={0}
          max={most}
          onChange={shieldCoins => edit({ shieldCoins })}
        />
        <WholeNumberField
          label={translate('מתנה לחזרה לחיים')}
          hint={translate('מטבעות, 0 = כבוי')}
          name={translate('מטבעות לחזרה לחיים')}
          value={value.reviveCoins}
          min={0}
          max={most}
          onChange={reviveCoins => edit({ reviveCoins })}
        />
      </div>
      <div className="fields">
        <WholeNumberField
          label={translate('נקודות לכניסה')}
          hint={translate('נכנסות לקופה של המנצח')}
          value={value.entry}
          min={0}
          max={most}
          onChange={entry => edit({ entry })}
        />
        <WholeNumberField
          label={translate('פרס למנצח')}
          hint={translate('נקודות, מעבר לקופה')}
          value={value.reward}
          min={0}
          max={most}
          onChange={reward => edit({ reward })}
        />
      </div>
      <MoreOptions title={translate('אפשרויות נוספות')}>
        <div className="fields">
          <TextField
            label={translate('פקודת כניסה')}
            maxLength={30}
            value={value.join}
            onChange={join => edit({ join })}
          />
          <TextField
            label={translate('פקודת מגן בנקודות')}
            maxLength={30}
            value={value.shield}
            onChange={shield => edit({ shield })}
          />
        </div>
        <WholeNumberField
          label={translate('מחיר מגן בנקודות')}
          hint={translate('0 = אי אפשר לקנות מגן בנקודות')}
          name={translate('מחיר מגן')}
          value={value.shieldPrice}
          min={0}
          max={most}
          onChange={shieldPrice => edit({ shieldPrice })}
        />
        <div className="fields">
          <WholeNumberField
            label={translate('הכי הרבה מגנים לשחקן')}
            name={translate('מגנים לשחקן')}
            value={value.maxShields}
            min={1}
            max={20}
            onChange={maxShields => edit({ maxShields })}
          />
          <WholeNumberField
            label={translate('חזרות לחיים לשחקן')}
            name={translate('חזרות לשחקן')}
            value={value.maxRevives}
            min={0}
            max={20}
            onChange={maxRevives => edit({ maxRevives })}
          />
        </div>
        <WholeNumberField
          label={translate('לייקים לנקודת מזל')}
          hint={translate('עד 3 נקודות מזל. מזל מקטין את הסיכוי ליפול, אבל לא מציל. 0 = כבוי')}
          value={value.likesPerLuck}
          min={0}
          max={100_000}
          onChange={likesPerLuck => edit({ likesPerLuck })}
        />
        <WholeNumberField
          label={translate('הכי הרבה שחקנים')}
          hint={translate('0 = בלי הגבלה')}
          value={value.maxPlayers}
          min={0}
          max={5000}
          onChange={maxPlayers => edit({ maxPlayers })}
        />
        <SwitchRow
          title={translate('רק עוקבים')}
          checked={value.followersOnly}
          onChange={followersOnly => edit({ followersOnly })}
        />
      </MoreOptions>
      <GameCardFoot>
        <Button
          variant="primary"
          size="lg"
          icon="play"
          busy={game.running === 'start'}
          onClick={() => void start()}
        >
          {translate('פתח את השערים')}
        </Button>
      </GameCardFoot>
    </>
  );
}

/** Emptied commands are the usual ones again. */
const toSend = (setup: RoyaleSetup): RoyaleSetup => ({
  ...setup,
  join: setup.join.trim() || royaleDefaults.join,
  shield: setup.shield.trim() || royaleDefaults.shield,
});
