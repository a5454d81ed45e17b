/*
 * Covers the arena once the boss is down, with one wording for a fallen wave and another for a
 * battle won. The MVP is shown if there is one, and the last striker is added below unless the two
 * names are equal. The countdown appears while a next wave is due, and a cleared battle has none.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { useTicker } from '@/core/time/useTicker';
import { Face } from '@/overlay/art';
import { CrownIcon } from '@/overlay/party/icons/CrownIcon';
import { FittedName } from '@/overlay/text/FittedName';
import type { BossState } from '../rules';
import './BossKoPanel.css';

/** Over the fallen boss: who has brought it down, and when the next one comes. */
export function BossKoPanel({ boss, name }: { boss: BossState; name: string }) {
  // When maxWaves is 0, meaning no limit, the victory line counts the waves by the present one
  // instead.
  const { cleared, wave, maxWaves, mvp, killer, respawnAt } = boss;
  return (
    <div className="bo-ko" data-own-color="">
      <strong className="bo-ko-word" dir={cleared ? undefined : 'ltr'} data-noglow="">
        {cleared ? translate('ניצחון!') : 'K.O.'}
      </strong>
      <p className="bo-ko-line" data-noglow="">
        {cleared
          ? translate('כל {0} הגלים הובסו', maxWaves || wave)
          : translate('{0} הובס!', isolateText(name))}
      </p>
      {mvp && (
        <div className="bo-mvp" data-glow-part="card">
          <CrownIcon size={18} />
          {mvp.name && <Face user={mvp} size={26} glow={false} />}
          <div>
            <small>MVP</small>
            <FittedName name={mvp.name || translate('הקהל')} className="bo-mvp-name" />
          </div>
          <span>{translate('{0} נזק', formatNumber(mvp.damage))}</span>
        </div>
      )}
      <div className="bo-ko-foot" data-noglow="">
        {killer?.name && killer.name !== mvp?.name && (
          <p>{translate('מכת הסיום: {0}', isolateText(killer.name))}</p>
        )}
        {!cleared && respawnAt > 0 && <NextWave at={respawnAt} />}
      </div>
    </div>
  );
}

/**
 * Apart from the panel, so that the ticking clock renders this line again and not the whole panel.
 */
function NextWave({ at }: { at: number }) {
  const now = useTicker(true, at);
  // Rounded up, so 5,200 ms left reads 6 and 0 comes only when the time is reached. If the next
  // wave is late in arriving, it stays at 0 rather than going negative.
  return <p>{translate('הגל הבא בעוד {0}', Math.max(0, Math.ceil((at - now) / 1000)))}</p>;
}
