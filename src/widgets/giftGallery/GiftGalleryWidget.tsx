/*
 * Works out the streamer's gallery for the current week and shows one gift in turn, a celebration
 * or a whole strip. Data runs one way: settings and stats give a source, the source a week, the
 * week rows with their progress, and the rows the turns. Parties and bumps are found in the rows;
 * a bump feeds the rotation and a party pauses it. A test puts its own week in place of the known
 * one, so it takes the same path as real gifts.
 */
import { type CSSProperties, useMemo } from 'react';
import { giftGoalProgress, isGoalPeriodDone, orderGalleryRows } from '@/core/model/gifts/giftGoals';
import { hexToRgbList, nonEmptyOr, unitSize } from '@/core/model/text/format';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { useStillAt } from '@/core/time/motion';
import { FitBox } from '@/overlay/fitting/FitBox';
import { firstGlowColor, type GlowSpec } from '@/overlay/looks';
import { useWakeAt } from '@/overlay/time/useWakeAt';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { useGalleryBump } from './hooks/useGalleryBump';
import { useGalleryGiftInfo } from './hooks/useGalleryGiftInfo';
import { useGalleryParties } from './hooks/useGalleryParties';
import { useGalleryRotation } from './hooks/useGalleryRotation';
import { useGalleryTest, useGalleryTestRequest } from './hooks/useGalleryTest';
import {
  emptyGalleryWeek,
  galleryHasAny,
  galleryTestTarget,
  nextGalleryEnd,
  resolveGallerySource,
  sampleGalleryWeek,
  shortName,
} from './rules';
import { type GallerySettings, giftGallerySettings } from './settings';
import { GalleryBody } from './view/GalleryBody';
import { GalleryBurst } from './view/GalleryBurst';
import { GalleryPartyView } from './view/GalleryPartyView';
import { GalleryStrip } from './view/GalleryStrip';
import type { GalleryView } from './view/galleryView';
import './giftGallery.css';

/** For two lines under the gallery, in frame units. */
const noticeHeight = 30;

/** The streamer's weekly gift gallery: which gifts are lit, who leads in the others, and what is still missing. */
export default function GiftGalleryWidget({
  widget,
  stats,
  preview,
  sample,
  demoAt,
  stopAt,
  glow,
}: WidgetViewProps) {
  const { gallery, streamer } = stats;
  // The memos below depend on this object; made anew on each render, it would have them all run
  // again.
  const settings = useMemo(() => giftGallerySettings(widget.settings), [widget.settings]);
  const { celebrates, celebrateMs, order } = settings;
  const info = useGalleryGiftInfo(sample);
  const size = useMemo(() => designSizeOf(widget), [widget]);

  // Wakes at the end that `nextGalleryEnd` names, so a week can run out without new stats. Between
  // wake-ups the memos that depend on `now` can keep their results.
  const now = useWakeAt(time => nextGalleryEnd(gallery, time), [gallery, settings]);
  const source = useMemo(() => resolveGallerySource(settings, gallery, now), [settings, gallery, now]);
  // Samples are for editors alone, and only while the source has nothing of its own to show.
  const isSample = preview && !galleryHasAny(source.week, source.goals);
  const known = useMemo(
    () => (isSample ? sampleGalleryWeek(source.goals, now) : source.week),
    [isSample, source, now],
  );
  const test = useGalleryTest(celebrateMs, stopAt);
  // While a test runs, real figures still reach `known`, and they are back on show once
  // `test.week` is null.
  const week = test.week ?? known;

  const rows = useMemo(() => giftGoalProgress(source.goals, week, info, now), [source, week, info, now]);
  const complete = isGoalPeriodDone(rows, week, now);
  // Takeovers matter for the order only where the source is synced and the streamer wants them
  // shown.
  const turns = useMemo(
    () => orderGalleryRows(rows, order, settings.showLit, source.synced && settings.showTakeover),
    [rows, order, settings, source],
  );

  // Gets all rows rather than `turns`, so a gift can be celebrated even if the order leaves it
  // out.
  const party = useGalleryParties(rows, {
    // What a sample has lit is no news, and neither is what the first real figures bring along.
    period: isSample ? 0 : (source.week?.periodStart ?? 0),
    complete,
    testing: test.week !== null,
    celebrates,
    celebrateMs,
    stopAt,
  });
  const bump = useGalleryBump(rows, week !== null);
  // The bump brings a gift that was just sent to the front, and no turn passes while a party is
  // on.
  const row = useGalleryRotation(turns, { ...settings, bump, paused: party !== null });
  // The test starts from `week`, so the gift climbs from what it already has. Without a target
  // nothing plays.
  useGalleryTestRequest(widget.id, demoAt, () => {
    const target = galleryTestTarget(row, turns);
    if (target) test.play(target, week);
  });
  const isStill = useStillAt() !== null;

  // The returns come after the last hook, as React needs the same hooks in the same order on each
  // render.
  if (rows.length === 0)
    return preview ? <p className="gg-empty">{translate('בחרו מתנות לגלריה בהגדרות')}</p> : null;
  // On the stream a waiting source shows nothing; in an editor the gallery is drawn with a notice
  // under it.
  if (source.waiting && !preview) return null;

  const { league, leagueIcon } = source;
  // One bundle for all the views. With no week known, the end is taken from an empty one, so
  // `periodEnd` is set in any case.
  const view: GalleryView = {
    settings,
    rows,
    party,
    bump,
    title: complete ? translate('הגלריה הושלמה!') : titleOf(settings, streamer?.name),
    lit: rows.filter(({ lit }) => lit).length,
    periodEnd: (week ?? emptyGalleryWeek(now)).periodEnd,
    league,
    leagueIcon,
  };
  const { layout } = settings.theme;
  // 'strip' and 'pill' keep their usual body during a party, and 'pill' adds a burst to it. In
  // other layouts the party's id becomes the key of the body, so each celebration mounts afresh.
  const celebration = layout === 'strip' || layout === 'pill' ? null : party;
  // The notice makes the box taller by `noticeHeight`, while the gallery itself keeps the height
  // `size.h`.
  const notice = source.waiting && !isStill;
  return (
    <FitBox size={notice ? { ...size, h: size.h + noticeHeight } : size}>
      <div
        className="gg"
        data-theme={settings.theme.id}
        data-layout={layout}
        data-mode={party ? 'party' : 'cycle'}
        data-lit={row?.lit ? '' : undefined}
        data-complete={complete ? '' : undefined}
        data-border={settings.border ? '' : undefined}
        data-filled={fillsTitle(settings, glow) ? '' : undefined}
        style={{ ...styleOf(settings), height: unitSize(size.h) }}
      >
        <div
          key={celebration ? celebration.id : 'cycle'}
          className={celebration ? 'gg-body gg-party' : 'gg-body'}
          data-panel="own"
          data-glow-part="card"
        >
          <i className="gg-decoration" />
          {layout === 'strip' ? (
            <GalleryStrip view={view} items={stripItems(rows, settings)} />
          ) : celebration ? (
            <GalleryPartyView view={view} party={celebration} />
          ) : (
            row && <GalleryBody view={view} row={row} />
          )}
          {layout === 'pill' && party && <GalleryBurst key={party.id} />}
        </div>
        {notice && (
          <p className="gg-waiting" dir="auto" data-noglow="" data-own-color="">
            {translate('עוד לא בשידור · כדי להציג, בחרו "ידני"')}
          </p>
        )}
      </div>
    </FitBox>
  );
}

/**
 * Passes `true` where the turns pass `showLit`, so that setting has no say in the strip.
 */
const stripItems = (rows: GalleryView['rows'], { order }: GallerySettings) =>
  orderGalleryRows(rows, order, true);

/**
 * A title of the streamer's own comes first, then one with the streamer's name if `ownerTitle` is
 * on and `shortName` leaves anything of it, and otherwise the general one.
 */
function titleOf({ title, ownerTitle }: GallerySettings, streamer = ''): string {
  if (title) return translate(title);
  const name = shortName(streamer);
  return ownerTitle && name ? translate('הגלריה של {0}', isolateText(name)) : translate('גלריית המתנות');
}

/** An outline in the title's own colour would fill its letters. */
const fillsTitle = ({ colors, theme }: GallerySettings, glow: GlowSpec): boolean =>
  glow.style === 'outline' && firstGlowColor(glow) === nonEmptyOr(colors.title, theme.title);

/** On a panel of the streamer's own, the design's colours give way to one that can be read there. */
function styleOf({ theme, accent, colors, font, giftOpacity }: GallerySettings): CSSProperties {
  // A colour that the streamer chose is used as it is. Otherwise `--w-ink` applies where it is
  // set, and the design's colour where it isn't.
  const ink = (own: string, ofDesign: string) => own || `var(--w-ink, ${ofDesign})`;
  // `--gg-figure` takes the same colours as `--gg-counter` but passes over `--w-ink`.
  // `JSON.stringify` puts the font in quotes, so a name with spaces stays one family.
  return {
    '--gg-accent': accent,
    '--gg-rgb': hexToRgbList(accent),
    '--gg-figure': nonEmptyOr(colors.counter, theme.counter),
    '--gg-counter': ink(colors.counter, theme.counter),
    '--gg-title': ink(colors.title, theme.title),
    '--gg-name': ink(colors.name, theme.nameColor),
    '--gg-opacity': giftOpacity,
    fontFamily: `${JSON.stringify(font)}, Rubik, sans-serif, emoji`,
  } as CSSProperties;
}
