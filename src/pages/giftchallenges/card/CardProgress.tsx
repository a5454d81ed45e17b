/*
 * Draws a challenge's progress as a bar, figures and a percentage, with buttons that change the
 * value by hand. A button only sends its step; the new figures come back through view. Until there
 * is a view, the value and the bar stand at 0.
 */
import { Button } from '@/core/kit/controls/Button';
import { challengeProgress, formatInteger } from '@/core/model/challenges/giftChallenges';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { adjustChallenge } from '../challenges';
import { challengeUnit } from '../rules';
import type { GiftChallengeCardProps } from './GiftChallengeCard';

/** How far a challenge is, with buttons that move it by hand. */
export function CardProgress({ challenge, view }: Pick<GiftChallengeCardProps, 'challenge' | 'view'>) {
  const { id, mechanic, countBy } = challenge;
  const percent = 100 * (view ? challengeProgress(view) : 0);
  const value = view?.value ?? 0;
  // Coins move by 100 and 1000, anything else by 1 and 10.
  const step = countBy === 'coins' ? 100 : 1;
  // A tug has two sides and shows both, as in 300 : 250. The others show value / target, with the
  // configured target until the view brings one.
  const figures =
    mechanic === 'tug'
      ? `${formatInteger(value)} : ${formatInteger(view?.rivalValue ?? 0)}`
      : `${formatInteger(value)} / ${formatInteger(view?.target ?? challenge.target)}`;
  return (
    <div className="gch-progress">
      <progress max={100} value={percent} aria-label={translate('התקדמות')} />
      <div className="gch-figures">
        <b className="ltr tabular">{figures}</b>
        {/* 0.29 × 100 falls just short of 29. */}
        <span className="small muted">
          {challengeUnit(challenge)} · <span className="ltr">{Math.floor(percent + 1e-9)}%</span>
        </span>
        <span className="gch-steps">
          <StepButton id={id} by={-step} disabled={value <= 0} />
          <StepButton id={id} by={step} />
          <StepButton id={id} by={10 * step} />
        </span>
      </div>
    </div>
  );
}

/**
 * by keeps its sign on the way to adjustChallenge, while the label and the text use the bare size:
 * −100 is sent as it is and reads as a minus sign before 100.
 */
function StepButton({ id, by, disabled }: { id: string; by: number; disabled?: boolean }) {
  const size = formatInteger(Math.abs(by));
  return (
    <Button
      size="sm"
      disabled={disabled}
      aria-label={by < 0 ? translate('הורד {0}', size) : translate('הוסף {0}', size)}
      onClick={() => void adjustChallenge(id, by)}
    >
      {isolateLtr(by < 0 ? `−${size}` : `+${size}`)}
    </Button>
  );
}
