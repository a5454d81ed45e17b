/*
 * Puts the wheel's card on the games page. The selector handed to `gameSection` takes the latest
 * spin and the wheel's extras out of the live games state, and they reach `WheelCard` as props.
 * The card makes a single form, which both columns share, so they work on the same values. Whether
 * the wheel turns is worked out once, for the status pill and the spin column alike.
 */
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { useSpinning } from '@/core/games/useSpinning';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { RulesColumn } from './card/RulesColumn';
import { SpinColumn } from './card/SpinColumn';
import { useWheelForm } from './card/useWheelForm';
import type { WheelExtras, WheelState } from './rules';
import './card/card.css';

interface WheelCardProps {
  data: AppData;
  spin: WheelState | null;
  /** Missing until the host has told them. */
  extras: WheelExtras | undefined;
}

/** The wheel's card on the games page. */
export default gameSection(({ wheel, arena }) => ({ spin: wheel, extras: arena?.config?.wheel }), WheelCard);

/**
 * Has to stay a function declaration: the default export above uses it while the module loads, and
 * a `const` would not be initialised yet.
 */
function WheelCard({ data, spin, extras }: WheelCardProps) {
  const form = useWheelForm(data.wheel, extras);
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
