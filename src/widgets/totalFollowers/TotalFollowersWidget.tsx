/*
 * Turns the widget's settings and live stats into one FollowerCount and hands it to the chosen
 * design. A plain design is looked up here and just draws what it gets, while a board goes through
 * FollowerBoard, which also answers rises and demos. Either way it is drawn in a FitBox of the
 * design's own size, with shades of the chosen color passed down as CSS variables.
 */
import type { ComponentType, CSSProperties } from 'react';
import type { StatsRecord } from '@/core/model/live/stats';
import { captionText, luminance, mixColors } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { colorVars } from '@/overlay/art';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { FollowerBoard } from './boards/FollowerBoard';
import type { FollowerCount } from './followerCount';
import { CountCard } from './layouts/CountCard';
import { CountMilestone } from './layouts/CountMilestone';
import { CountOdometer } from './layouts/CountOdometer';
import { CountPill } from './layouts/CountPill';
import {
  type FollowerDesign,
  type FollowerPlainDesign,
  followerDesign,
  followersColor,
  isFollowerBoard,
  milestoneStep,
} from './settings';
import './totalFollowers.css';

/**
 * The Record type makes a plain design without a layout a compile error; `sizes` guards all
 * designs in the same way.
 */
const layouts: Record<FollowerPlainDesign, ComponentType<FollowerCount>> = {
  card: CountCard,
  pill: CountPill,
  odometer: CountOdometer,
  milestone: CountMilestone,
};

/** What each design is drawn for. None gets smaller when a digit or the first new follower comes. */
const sizes: Record<FollowerDesign, { w: number; h: number }> = {
  card: { w: 144, h: 147 },
  pill: { w: 150, h: 62 },
  odometer: { w: 144, h: 96 },
  milestone: { w: 172, h: 98 },
  neon: { w: 150, h: 128 },
  flip: { w: 156, h: 104 },
  hud: { w: 144, h: 147 },
  trophy: { w: 144, h: 147 },
};

const sampleStreamer = translatedOnce((): StatsRecord['streamer'] => ({
  name: translate('הערוץ שלך'),
  handle: 'you',
  avatar: '',
  followers: 6803,
}));

/** How many follow the channel, and how many of them came in this stream. */
export default function TotalFollowersWidget({ widget, stats, preview, demoAt }: WidgetViewProps) {
  const { settings } = widget;
  // Live stats win over the sample, even in a preview. Elsewhere a missing streamer draws nothing
  // rather than a count of 0 that isn't true.
  const streamer = stats.streamer ?? (preview ? sampleStreamer() : null);
  if (!streamer) return null;
  const design = followerDesign(settings);
  const color = followersColor(settings);
  // Only an explicit `false` turns `fresh` off, so a missing setting counts as on. The 16 belongs
  // to the sample channel; with a real streamer the stream's own `follows` is used.
  const count: FollowerCount = {
    streamer,
    title: captionText(settings.title, 'סה״כ עוקבים'),
    value: streamer.followers,
    fresh: settings.showNew === false ? 0 : stats.streamer ? stats.follows : 16,
    step: milestoneStep(settings),
  };
  // The check also narrows the type: after it `design` is a plain one and may index `layouts`.
  const Layout = isFollowerBoard(design) ? null : layouts[design];
  // Ink turns dark when the color's luminance is over 0.55, so that it stands out on a bright
  // color. The cast is needed because CSSProperties doesn't know custom properties.
  const style = {
    ...colorVars(color),
    '--xf-deep': mixColors(color, '#000000', 0.4),
    '--xf-light': mixColors(color, '#ffffff', 0.45),
    '--xf-ink': luminance(color) > 0.55 ? '#16111c' : '#fff',
  } as CSSProperties;
  return (
    <FitBox size={sizes[design]}>
      <div className="xf" style={style}>
        {Layout && <Layout {...count} />}
        {/* The difference to another channel's followers is no rise. */}
        {isFollowerBoard(design) && (
          <FollowerBoard key={streamer.handle} {...count} design={design} demoAt={demoAt} />
        )}
      </div>
    </FitBox>
  );
}
