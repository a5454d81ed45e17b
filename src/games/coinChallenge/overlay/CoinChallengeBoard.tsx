/*
 * Draws the coin challenge as a widget: a title and clock on top, the ranking or the podium in the
 * middle, and the status and number of players below. The state comes from the live games or, in a
 * preview, from the sample. Its status then decides between `CoinLeaderboard` and `CoinPodium`,
 * and the shared goal shows only before the end and with a target above 0.
 */
import type { CSSProperties } from 'react';
import { colorOr, hexToRgbList, inkOn, stringOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { designSizeOf } from '@/core/model/widgets/designBox';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { BoardStatus } from '@/overlay/boards/BoardStatus';
import { ChallengeClock } from '@/overlay/boards/ChallengeClock';
import { isBoardVisible } from '@/overlay/boards/rules';
import { boardTheme } from '@/overlay/boards/themes';
import { useResultWindow } from '@/overlay/boards/useResultWindow';
import { FitBox } from '@/overlay/fitting/FitBox';
import { FittedText } from '@/overlay/text/FittedText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import type { CoinChallengeState } from '../rules';
import { sampleCoinChallenge } from '../samples';
import { CoinLeaderboard } from './CoinLeaderboard';
import { CoinPodium } from './CoinPodium';
import './coinChallenge.css';

/** Who sends the most coins against the clock, and in the end the podium. */
export default function CoinChallengeBoard({ widget, games, preview, sample }: WidgetViewProps) {
  const live = games.coinChallenge;
  // This hook must run before the early return below, since React needs the same hooks in the same
  // order on each render.
  const showsResult = useResultWindow(live);
  // A preview falls back to the sample when there is no state at all, or when the challenge is
  // idle and a sample is asked for. A running challenge is shown as it is, even in a preview.
  const takesSample = preview && (!live || (sample && live.status === 'idle'));
  const state = takesSample ? sampleCoinChallenge() : live;
  if (!state || !isBoardVisible(state, widget, preview, showsResult)) return null;

  const { status, players } = state;
  const isOver = status === 'ended';
  return (
    <FitBox size={designSizeOf(widget)}>
      <div
        className="cc"
        style={accentVars(widget.settings)}
        data-theme={boardTheme('coinChallenge', widget.settings)}
        data-status={status}
        data-panel="own"
        data-glow-part="card"
      >
        <header className="cc-head">
          <FittedText text={titleOf(widget.settings, state)} className="cc-title" />
          <ChallengeClock state={state} className="cc-clock" label={isOver ? translate('המובילים') : null} />
        </header>
        {isOver ? <CoinPodium state={state} /> : <CoinLeaderboard state={state} />}
        {state.target > 0 && !isOver && <SharedGoal {...state} />}
        <footer className="cc-foot">
          <BoardStatus state={state} />
          <span>{translate('{0} משתתפים', formatNumber(players))}</span>
        </footer>
      </div>
    </FitBox>
  );
}

/**
 * Hands the accent to the stylesheet as variables, in three forms worked out from one colour. The
 * cast is needed because `CSSProperties` doesn't know custom properties.
 */
function accentVars({ color }: WidgetSettings): CSSProperties {
  const accent = colorOr(color, '#ffb648');
  return {
    '--accent': accent,
    '--accent-rgb': hexToRgbList(accent),
    '--accent-ink': inkOn(accent),
  } as CSSProperties;
}

/**
 * The widget's own title wins, then the challenge's, then the general one. Trimming comes before
 * the choice, so a widget title of mere spaces gives way to the next.
 */
const titleOf = ({ title }: WidgetSettings, state: CoinChallengeState): string =>
  stringOr(title, '').trim() || state.title || translate('אתגר מטבעות');

/**
 * Needs a target above 0, which the board checks before drawing it, because the width is `coins /
 * target`. 300 of 600 fills half, and anything past the target stays at 1.
 */
function SharedGoal({ coins, target }: Pick<CoinChallengeState, 'coins' | 'target'>) {
  return (
    <div
      className="cc-goal"
      role="img"
      aria-label={translate('יעד משותף')}
      data-glow-part="bar"
      data-own-color=""
    >
      <i style={{ transform: `scaleX(${Math.min(1, coins / target)})` }} />
      <span dir="ltr">
        {formatNumber(coins)} / {formatNumber(target)}
      </span>
    </div>
  );
}
