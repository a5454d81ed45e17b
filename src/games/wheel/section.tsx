import { GameCard } from '@/core/games/GameCard';
import type { GameSectionProps } from '@/core/games/gameSection';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import { translate } from '@/core/model/text/translate';
import { RulesColumn } from './card/RulesColumn';
import { SpinColumn } from './card/SpinColumn';
import { useSpinning } from './card/useSpinning';
import { useWheelForm } from './card/useWheelForm';
import './card/card.css';

/** The wheel's card on the games page. */
export default function WheelSection({ data, games }: GameSectionProps) {
  const form = useWheelForm({ data, games });
  const spin = games.wheel;
  const spinning = useSpinning(spin);
  return (
    <GameCard
      id="game-wheel"
      icon="wheel"
      title={translate('גלגל מזל')}
      description={translate(
        'צופה כותב פקודה או שולח מתנה גדולה, והגלגל מסתובב בשידור לאחת האפשרויות. כל אפשרות יכולה גם להפעיל אוטומציה כשהגלגל נעצר עליה.',
      )}
      state={
        spinning ? (
          <StatusPill kind="live">{translate('מסתובב')}</StatusPill>
        ) : (
          <StatusPill kind="idle">{translate('מוכן')}</StatusPill>
        )
      }
      link="wheel"
      studio={<AddToStudioButton data={data} kind="wheel" what={translate('הגלגל')} />}
      live={<SpinColumn {...{ form, spin, spinning }} />}
      settings={<RulesColumn {...{ form, data }} />}
    />
  );
}
