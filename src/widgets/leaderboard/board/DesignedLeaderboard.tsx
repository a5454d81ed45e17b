/*
 * Draws a ranking in one of the newer designs, fitted to the room it has. Settings and design are
 * first merged into options; then the number of rows and the room decide the layout, and the
 * layout decides the sizes, so these steps can't change places. Depending on the layout, the first
 * places go on a stand and the others into compact lines, or all go into one list. Both kinds get
 * their parts from the same function, so colours, places and effects agree across the board.
 */
import { type CSSProperties, memo, useMemo, useRef } from 'react';
import { hexToRgbList, luminance, unitSize } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { useFontLoad } from '@/overlay/art/catalogFonts';
import { FitBox } from '@/overlay/fitting/FitBox';
import { useRoom } from '@/overlay/fitting/useRoom';
import { firstGlowColor, type GlowSpec } from '@/overlay/looks';
import { GradientLetters } from '@/overlay/looks/GradientLetters';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { TextLine } from '@/overlay/text/TextLine';
import type { LeaderRow } from '../rules';
import { type LeaderboardDesign, rankColors } from '../themes';
import { BoardRow, type RowParts } from './BoardRow';
import { BoardSpot } from './BoardSpot';
import { CompactRow } from './CompactRow';
import { type BoardOptions, boardOptions } from './options';
import { type BoardLayout, boardSizes, type DrawnBoard, hasTiers } from './useBoardSizes';
import { useDemoGains } from './useDemoGains';
import { useRowEffects } from './useRowEffects';
import './board.css';

interface DesignedLeaderboardProps {
  design: LeaderboardDesign;
  /**
   * Best first. Nothing is sorted here: a place is the index plus one, and the first row's value
   * is what bars are measured by.
   */
  rows: readonly LeaderRow[];
  title: string;
  metric: string;
  settings: WidgetSettings;
  glow: GlowSpec;
  /** Nobody stands on the board yet. */
  standIn: boolean;
  /** The rows are made up, and gain by themselves. */
  demo: boolean;
}

/** Who stands where, from one side to the other. */
const stands: Partial<Record<BoardLayout, readonly number[]>> = {
  podium: [2, 1, 3],
  grandstand: [4, 2, 1, 3, 5],
  tiers: [2, 1, 3, 4, 5],
};

/**
 * Outside the component, so that the lists get the same function at every drawing.
 */
const idOf = ({ id }: LeaderRow) => id;

/** A board in one of the designs of the table. */
export const DesignedLeaderboard = memo(function DesignedLeaderboard({
  design,
  rows: given,
  title,
  metric,
  settings,
  glow,
  standIn,
  demo,
}: DesignedLeaderboardProps) {
  const chosen = useMemo(() => boardOptions(design, settings), [design, settings]);
  const { shows, fx } = chosen;
  // Samples gain only if some effect would show it. From here on `rows` counts, not `given`, or
  // values and effects would disagree.
  const rows = useDemoGains(given, demo && (fx.gain || fx.trend || fx.leader || fx.bar));
  const box = useRef<HTMLDivElement>(null);
  const room = useRoom(box);
  // Can change while the board is on, as people join or the box is resized.
  const layout = hasTiers(design, chosen, rows.length, room) ? 'tiers' : design.layout;
  const drawn: DrawnBoard = { id: design.id, layout };
  // The least width comes from the sizes that were chosen, as the fitted ones aren't known yet.
  // `FitBox` below gets it again, worked out with the fitted ones.
  const { fontSize, avatarSize, spacing } = boardSizes(
    drawn,
    chosen,
    rows.length,
    leastWidth(drawn, chosen, rows),
    room,
  );
  // A new object only when a choice or a size changes, not at every gain.
  const options = useMemo(
    () => ({ ...chosen, fontSize, avatarSize, spacing }),
    [chosen, fontSize, avatarSize, spacing],
  );
  // Asked once for the whole board, stand and list together, so that moves are judged by the place
  // in the full ranking.
  const effects = useRowEffects(rows);
  // Called for each design, since a hook can't be skipped; the others pass no font name.
  useFontLoad(design.id === 'royal-wreath' ? 'cinzel' : '');

  const colors = rankColors(design, settings, rows.length);
  // Places beyond the list of colours take the accent.
  const partsOf = (row: LeaderRow, place: number): RowParts => ({
    row,
    place,
    color: colors[place - 1] ?? options.accent,
    metric,
    design: design.id,
    options,
    effect: effects.of(row),
    leaderId: effects.leaderId,
  });

  // Undefined for a layout without a stand; then every row goes into the list.
  const order = stands[layout];
  // Places that nobody holds are dropped: with two rows, a podium's 2, 1, 3 becomes second, first.
  const onStand = order?.flatMap(place => rows[place - 1] ?? []) ?? [];
  // Right only because each stand holds the first places without a gap. Of seven rows on a
  // grandstand, five stand and the sixth and seventh are left.
  const below = rows.slice(onStand.length);
  // Found by identity, so the row must come from `rows` itself; a copy would give 0. The index
  // within a list wouldn't do, as the first row below a full podium is fourth.
  const placeOf = (row: LeaderRow) => rows.indexOf(row) + 1;
  return (
    <div ref={box} className="lb-box">
      <FitBox shrink minWidth={leastWidth(drawn, options, rows)}>
        <div
          className="lb"
          dir={options.dir}
          data-theme={design.id}
          data-layout={layout}
          data-panel=""
          style={{ ...boardVars(options, glow), opacity: standIn ? 0.85 : 1 }}
        >
          {shows.showTitle && (
            <div
              className="lb-title"
              data-align={options.titleAlign}
              data-dark={options.titleColor && luminance(options.titleColor) < 0.25 ? '' : undefined}
              style={options.titleColor ? lettersIn(options.titleColor) : undefined}
            >
              <GradientLetters>
                <TextLine text={options.showTrophy ? `🏆 ${title}` : title} />
              </GradientLetters>
            </div>
          )}
          {order && (
            <RankedRows
              // In another layout everyone stands elsewhere, without having changed places.
              key={layout}
              rows={onStand}
              keyOf={idOf}
              slide={shows.animateChanges}
              className="lb-stand"
            >
              {row => <BoardSpot {...partsOf(row, placeOf(row))} />}
            </RankedRows>
          )}
          {below.length > 0 && (
            <RankedRows rows={below} keyOf={idOf} slide={shows.animateChanges} className="lb-rows">
              {row =>
                order ? (
                  <CompactRow {...partsOf(row, placeOf(row))} />
                ) : (
                  <BoardRow {...partsOf(row, placeOf(row))} most={rows[0]!.value} />
                )
              }
            </RankedRows>
          )}
        </div>
      </FitBox>
    </div>
  );
});

/** These frame their faces and numbers. */
const wideDesigns: readonly string[] = ['inferno', 'neon-shards', 'gaming', 'royal-wreath'];

/** In frame units: a narrower board gets smaller as a whole, rather than leaving no room for names. */
function leastWidth(
  { id, layout }: DrawnBoard,
  { fontSize, avatarSize, shows }: BoardOptions,
  rows: readonly LeaderRow[],
): number {
  // Numbers that aren't shortened take more.
  const figures = shows.formatNumbers ? 0 : Math.max(0, formatNumber(rows[0]?.value ?? 0).length - 5) * 0.6;
  // Whichever needs more, faces or text. With faces of 40 and letters of 16 that is 420 against
  // 320. A number of nine characters makes `figures` 2.4, and the text then needs 512.
  if (layout === 'grandstand') return Math.max(10.5 * avatarSize, (20 + 5 * figures) * fontSize);
  if (layout === 'podium' || layout === 'tiers')
    return Math.max(7.5 * avatarSize, (14 + 3 * figures) * fontSize);
  // Icons of a breakdown take 2.5 letters more, even if a single row has them, as all rows share
  // one width.
  const letters = figures + (rows.some(({ parts }) => parts) ? 2.5 : 0) + 13.3;
  // Faces of 40 and letters of 16 need 48 + 212.8 = 260.8 without a breakdown, and about 300 in a
  // wide design.
  return (1.2 * avatarSize + letters * fontSize) * (wideDesigns.includes(id) ? 1.15 : 1);
}

/** In place of a gradient that the design may have for them. */
const lettersIn = (color: string) => ({ color, '--letters': 'initial' }) as CSSProperties;

/**
 * Hands the options to the style sheet. Colours for names and scores are set only if chosen; an
 * empty variable would count as a value and keep a fallback from applying.
 */
function boardVars({ accent, nameColor, scoreColor, dir, ...sizes }: BoardOptions, glow: GlowSpec) {
  // The shine belongs to the glow of the theme, and not where only text glows. An amount of 60
  // becomes 0.6; otherwise it is 0.
  const ofTheme = glow.on && glow.style === 'theme' && glow.target !== 'text';
  return {
    '--lb-accent': accent,
    ...(nameColor && { '--lb-name': nameColor }),
    ...(scoreColor && { '--lb-score': scoreColor }),
    '--lb-glow': hexToRgbList(firstGlowColor(glow)),
    '--lb-shine': ofTheme ? glow.amt / 100 : 0,
    '--lb-from': dir === 'rtl' ? 'right' : 'left',
    '--lb-lean': dir === 'rtl' ? '270deg' : '90deg',
    '--lb-avatar': unitSize(sizes.avatarSize),
    '--lb-gap': unitSize(sizes.spacing),
    fontSize: unitSize(sizes.fontSize),
  } as CSSProperties;
}
