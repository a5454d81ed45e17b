/*
 * Draws the boss battle from its live state, or from a demo when a preview has no battle to show.
 * Battle works out the share of life left and whether the boss is down, and hands these to the
 * life bar, the fallen panel and the root element. The root is the meeting point: its data
 * attributes and CSS variables carry the state to the style sheets, and the motion hooks hold a
 * ref to it. The drawing itself gets nothing but the look, so damage has to reach it by way of the
 * root.
 */
import './boss.css';
import { type CSSProperties, useRef } from 'react';
import { captionText, clampToUnit, colorOr, stringOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { catalogFontStack, useFontLoad } from '@/overlay/art';
import { FitBox } from '@/overlay/fitting/FitBox';
import { FittedText } from '@/overlay/text/FittedText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import type { BossState } from '../rules';
import { bossSettings } from '../settings';
import { bossTheme } from '../themes';
import { BossArt } from './art/BossArt';
import { BossCallout } from './BossCallout';
import { BossKoPanel } from './BossKoPanel';
import { BossLifeBar } from './BossLifeBar';
import { BossTopList } from './BossTopList';
import { DamagePops } from './DamagePops';
import { useBossBattleDemo } from './useBossBattleDemo';
import { useBossMoments } from './useBossMoments';
import { useBossMotion } from './useBossMotion';
import { useWaveEntrance } from './useWaveEntrance';

/** The boss on the stream, which the audience brings down with gifts and likes. */
export default function BossBattleView({ widget, games, preview }: WidgetViewProps) {
  const live = games.arena?.bossBattle ?? null;
  // Called even when there is a live battle, since hooks must run in the same order on every
  // render; the flag tells it whether a demo is wanted.
  const demo = useBossBattleDemo(preview && !live);
  const boss = live ?? demo;
  // With neither a live battle nor a demo this renders nothing. Battle is a component of its own
  // so that its hooks can count on a boss.
  return boss && <Battle widget={widget} boss={boss} />;
}

/** How much of the drawing has come apart. */
function damageStage(share: number, isDown: boolean): number {
  // Has to come before the shares: a fallen boss has no life left and would otherwise stop at
  // stage 3.
  if (isDown) return 4;
  // The limits belong to the lower quarter: with 4000 points, 1000 left gives 3 and 1001 gives 2.
  // The checks go from the smallest share up, so the first that fits decides.
  if (share <= 0.25) return 3;
  if (share <= 0.5) return 2;
  return share <= 0.75 ? 1 : 0;
}

function Battle({ widget, boss }: Pick<WidgetViewProps, 'widget'> & { boss: BossState }) {
  const { settings } = widget;
  const theme = bossTheme(settings);
  useFontLoad(theme.font);
  const { showDamage, showCallout, ...shows } = bossSettings(settings);
  const root = useRef<HTMLDivElement>(null);
  // Must run before useBossMoments, which takes the onHits returned here; both work on the same
  // root element.
  const onHits = useBossMotion(root, boss);
  const { pops, callout } = useBossMoments(boss, { root, showDamage, showCallout, onHits });
  const entering = useWaveEntrance(boss);

  const { hp, maxHp, wave, maxWaves, rank, ko, cleared, critCoins } = boss;
  // Either flag is enough: it sets damage stage 4, brings up the fallen panel and takes away the
  // callout and the hint.
  const isDown = ko || cleared;
  // Without the check, a maxHp of 0 would mean dividing by zero; such a boss counts as having no
  // life left.
  const share = maxHp > 0 ? clampToUnit(hp / maxHp) : 0;
  const name = captionText(boss.name || theme.bossName, '');
  // Empty when the streamer has set none, and then the header shows the boss's name alone, without
  // the dot between the two.
  const title = stringOr(settings.title, '');
  // The streamer's colours win over the theme's for accent and life; the rest comes from the theme
  // and the settings. The cast is needed because React's style type does not know custom
  // properties.
  const vars = {
    '--bo-accent': colorOr(settings.accent, theme.accent),
    '--bo-life': colorOr(settings.hpColor, theme.life),
    '--bo-deep': theme.lifeDeep,
    '--bo-track': theme.track,
    '--bo-crit': theme.crit,
    '--bo-ink': theme.ink,
    '--bo-font': catalogFontStack(theme.font),
    '--bo-plate': shows.plateOpacity,
    '--bo-figure': shows.figureScale,
  } as CSSProperties;
  return (
    <FitBox size={designSizeOf(widget)}>
      <div
        ref={root}
        className="bo"
        data-theme={theme.id}
        data-state={cleared ? 'cleared' : ko ? 'ko' : 'fight'}
        data-damage={damageStage(share, isDown)}
        data-rank={rank}
        data-entering={entering ? '' : undefined}
        data-plate={shows.plateOpacity > 0 ? '' : undefined}
        style={vars}
      >
        {shows.plateOpacity > 0 && <div className="bo-plate" data-glow-part="frame" />}
        {shows.showHeader && (
          <div className="bo-head">
            <span className="bo-wave" data-glow-part="card" data-own-color="">
              {maxWaves > 0 ? translate('גל {0}/{1}', wave, maxWaves) : translate('גל {0}', wave)}
            </span>
            <div className="bo-name">
              <FittedText text={title ? `${title} · ${name}` : name} className="bo-name-text" />
            </div>
          </div>
        )}
        <div className="bo-arena">
          <div className="bo-figure">
            <BossArt look={theme.id} />
          </div>
          <DamagePops pops={pops} />
          {/* Whoever struck the last blow is named with the fallen boss. */}
          {callout && !isDown && <BossCallout key={`${boss.round} ${callout.seq}`} hit={callout} />}
          {isDown && <BossKoPanel boss={boss} name={name} />}
        </div>
        {shows.showBar && <BossLifeBar boss={boss} share={share} showNumbers={shows.showNumbers} />}
        {shows.topCount > 0 && (
          <BossTopList fighters={boss.top.slice(0, shows.topCount)} showAvatars={shows.showAvatars} />
        )}
        {shows.showHint && !isDown && (
          <p className="bo-hint">
            {critCoins > 0
              ? translate('מתנות ולייקים פוגעים · מתנה של {0} מטבעות ומעלה = קריטית', formatNumber(critCoins))
              : translate('מתנות ולייקים פוגעים בבוס')}
          </p>
        )}
      </div>
    </FitBox>
  );
}
