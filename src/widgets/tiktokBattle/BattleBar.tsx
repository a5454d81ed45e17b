/*
 * Chooses which battle to show, and by which clock, then hands it to one of two layouts. A live
 * battle comes first, then the preview, then whatever was last published. Boosts that have run out
 * are dropped before the layout sees them, and the look reaches the styles as custom properties on
 * the wrapper.
 */
import type { CSSProperties } from 'react';
import { useBattleTime } from '@/core/battles/useBattleTime';
import { mixColors } from '@/core/model/text/format';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { battlePreviewView, previewAt } from './battlePreviewView';
import { FullBar } from './FullBar';
import { RivalBadge } from './RivalBadge';
import { type BattleLook, battleSettings, isFull } from './rules';
import './tiktokBattle.css';

/** The battle in the live room: both sides' scores, whatever can be known of them. */
export default function BattleBar({ widget, games, preview, sample }: WidgetViewProps) {
  const look = battleSettings(widget.settings);
  const published = games.battles?.tiktokBattle;
  // An idle battle isn't live, and in a sample even a running one is passed over.
  const live = !sample && isFull(published) && published.phase !== 'idle' ? published : null;
  const time = useBattleTime(live);
  // With hideIdle nothing remains once no battle is live, but a preview still shows, so that there
  // is something to edit.
  const battle = live ?? (preview ? battlePreviewView() : look.hideIdle ? undefined : published);
  // Must stay below useBattleTime, as hooks have to run on every render. It also narrows the type
  // for the lines that follow.
  if (!isFull(battle)) return null;

  // The preview battle is frozen at its own moment; against the real clock its boosts and timer
  // would be off.
  const now = live ? time : preview ? previewAt : time;
  // The host tells when one is over, but it may come a moment late.
  const boosts = battle.boosts.filter(({ until }) => until > now);
  const Layout = look.layout === 'rival' ? RivalBadge : FullBar;
  return (
    <FitBox size={designSizeOf(widget)}>
      <FitBox shrink usual={0.925}>
        <div className="tb" data-theme={look.theme} style={lookVars(look)} data-panel="">
          <Layout battle={{ ...battle, boosts }} look={look} now={now} />
        </div>
      </FitBox>
    </FitBox>
  );
}

function lookVars({ colors, size, oursLeft }: BattleLook): CSSProperties {
  // Gives three properties for a name: 'left' makes --left, --left-light and --left-dark, the last
  // two mixed 0.3 with white and black.
  const shades = (name: string, color: string) => ({
    [`--${name}`]: color,
    [`--${name}-light`]: mixColors(color, '#ffffff', 0.3),
    [`--${name}-dark`]: mixColors(color, '#000000', 0.3),
  });
  // Colours belong to a side of the battle, but the bar is painted by place, so they swap when
  // ours is on the right.
  const [left, right] = oursLeft ? [colors.ours, colors.theirs] : [colors.theirs, colors.ours];
  return {
    ...shades('left', left),
    ...shades('right', right),
    '--ours': colors.ours,
    '--theirs': colors.theirs,
    '--size': size / 10,
  } as CSSProperties;
}
