/*
 * Moves emojis, pictures and faces over a canvas, and in the mosaic gathers them as tiles. Items
 * wait in `line`; `step` launches those that are due, and a flyer either fades out or lands in the
 * cell it was given at launch. The last free cell starts a celebration, during which due items are
 * dropped, and after it the wall begins empty. `cells` has a length above zero in the mosaic
 * alone, and much of the code tells the two modes apart by that. Changes to the wall go to the
 * keeper, which stores them and informs the view.
 */
import { pickFreeSlot } from '@/core/model/effects/reactionRules';
import { initialOf } from '@/core/model/text/format';
import { CanvasEngine, DueQueue, drawSprite, type Sprite } from '@/overlay/reactions';
import { bloomSprite, emoteSprite } from './emoteSprite';
import {
  type EmoteItem,
  emoteTilt,
  type Flight,
  flightOf,
  gapOf,
  landingScale,
  partyMs,
  sampleItems,
  stillItems,
  type Tile,
  tileAt,
  tileInParty,
} from './rules';
import { Sparks } from './Sparks';
import type { EmoteConfig } from './settings';
import type { EmoteWallStore } from './storedWall';

interface Shown {
  item: EmoteItem;
  /** The same for all that look alike. */
  look: string;
}

interface EmoteFlyer extends Shown {
  flight: Flight;
  born: number;
  /** The tile that it flies to, or -1. */
  cell: number;
}

interface EmoteCell extends Shown {
  tilt: number;
  /** When it was taken. */
  at: number;
}

/** What the view makes of the wall. */
interface WallKeeper {
  /** As the last page left it. */
  stored: EmoteWallStore | null;
  save: (wall: EmoteWallStore) => void;
  /** A wall has been filled; or its celebration is over, and `party` is false. */
  onWall: (walls: number, party: boolean) => void;
}

const longestLine = 120;
const fadeMs = 500;
/** Whoever has a place in the mosaic hurries. */
const boundPace = 0.8;
const partyColors = ['#ffd36b', '#ff3df2', '#22d3ee', '#2ee6a0', '#ff8a3d', '#ffffff'];
/**
 * Age of a tile that did not land on this page: `now` minus this is infinite.
 */
const longAgo = Number.NEGATIVE_INFINITY;
const { hypot, max, min, PI, random } = Math;

/** Lets what viewers write and give fly over the stage; in the mosaic it stays, until the wall is full. */
export class EmoteEngine extends CanvasEngine<EmoteConfig> {
  private readonly line = new DueQueue<EmoteItem>(longestLine);
  private readonly sparks = new Sparks();
  /**
   * Oldest first: launches append and the filter keeps the order, so `shift` takes whoever has
   * flown longest.
   */
  private flyers: EmoteFlyer[] = [];
  /**
   * One entry for each tile, null while it is free.
   */
  private cells: (EmoteCell | null)[] = [];
  private walls = 0;
  /**
   * Null while nothing is celebrated; a start time of 0 is valid, so compare with null.
   */
  private partySince: number | null = null;
  private samples = 0;
  /**
   * What the present cells were made for, to notice when a new config needs others.
   */
  private layout: string;
  private wallEpoch: number;

  constructor(
    canvas: HTMLCanvasElement,
    config: EmoteConfig,
    private readonly keeper: WallKeeper,
  ) {
    super(canvas, config);
    this.layout = layoutOf(config);
    this.wallEpoch = config.wallEpoch;
    // Must come before `restore`, which compares the stored length with this one.
    this.cells = this.noCells();
    this.restore(keeper.stored);
  }

  /**
   * Waking is needed because `step` may have reported that nothing is left to do.
   */
  add(items: readonly EmoteItem[]): void {
    this.line.add(items, this.now, gapOf(items));
    this.wake();
  }

  sample(): void {
    this.add(sampleItems(this.samples++));
  }

  /**
   * Sets up a still picture without saving it.
   */
  pose(): void {
    if (this.cells.length > 0) {
      // Tiles already taken stay. Of the free ones 3, 8, 13 and so on remain empty, so the wall
      // looks unfinished.
      this.cells = this.cells.map(
        (cell, index) => cell ?? (index % 5 === 3 ? null : cellOf(stillItems[index % 12]!, index)),
      );
    } else {
      // Ages run from 45 to 95 percent of the flight, so none has begun to fade: with 4 seconds,
      // from 1800 to 3800 ms.
      const flightMs = 1000 * this.config.flight;
      this.flyers = stillItems.map((item, seed) => ({
        ...shownAs(item),
        flight: flightOf(seed),
        born: this.now - flightMs * (0.45 + 0.1 * (seed % 6)),
        cell: -1,
      }));
    }
    this.refresh();
  }

  /** Empties the wall; how many were filled is remembered. */
  clear(): void {
    // Else those still waiting would settle on the emptied wall.
    this.line.clear();
    this.emptyWall();
    this.save();
    this.refresh();
  }

  /** Ends all that moves. What viewers have built stays. */
  halt(): void {
    this.line.clear();
    this.flyers = [];
    this.sparks.clear();
    // A full wall is the exception and is emptied: no landing could ever start its celebration
    // again.
    if (this.partySince !== null) this.endParty();
    this.refresh();
  }

  protected override forget(): void {
    this.halt();
  }

  protected override changed(): void {
    const { config } = this;
    // Flyers go as well, for their cell numbers belong to the old grid.
    if (this.layout !== layoutOf(config)) {
      this.layout = layoutOf(config);
      this.emptyWall();
    }
    // Also where nobody sees the overlay at the moment.
    if (this.wallEpoch !== config.wallEpoch) {
      // Set before `clear`, which saves this number along with the empty wall.
      this.wallEpoch = config.wallEpoch;
      this.clear();
    }
  }

  private noCells(): null[] {
    const { theme, cols, rows } = this.config;
    return Array.from({ length: theme.id === 'mosaic' ? cols * rows : 0 }, () => null);
  }

  private restore(stored: EmoteWallStore | null): void {
    // A wall of another size is ignored altogether, its count included.
    if (!stored || stored.cells.length !== this.cells.length) return;
    // Taken over before the check for a full wall, so the count survives even when the tiles do
    // not.
    this.walls = stored.walls;
    // The page went while a full wall celebrated: it is over now, and left full it could never go on.
    if (stored.cells.every(item => item !== null)) return;
    this.cells = stored.cells.map((item, index) => item && cellOf(item, index));
  }

  /**
   * The view is told only if a celebration was running. The count stays.
   */
  private emptyWall(): void {
    this.flyers = [];
    this.cells = this.noCells();
    if (this.partySince === null) return;
    this.partySince = null;
    this.keeper.onWall(this.walls, false);
  }

  /**
   * Outside the mosaic there is nothing to save, and the stored wall is left untouched. Items
   * suffice: look and tilt follow from the item and its index.
   */
  private save(): void {
    if (this.cells.length === 0) return;
    const { cells, walls, wallEpoch: epoch } = this;
    this.keeper.save({ cells: cells.map(cell => cell?.item ?? null), walls, epoch });
  }

  private endParty(): void {
    this.emptyWall();
    this.save();
  }

  protected override step(now: number): boolean {
    const { line, sparks, size } = this;
    // Comes first, so items due in this very frame already find the empty wall.
    if (this.partySince !== null && now - this.partySince >= partyMs) this.endParty();
    // Taking them even during a celebration keeps them from piling up for the next wall.
    for (const item of line.take(now)) if (this.partySince === null) this.launch(item, now);
    // Flyers land inside this filter, so anything that `land` assigned to `flyers` would be
    // overwritten by its result.
    this.flyers = this.flyers.filter(flyer => this.isOnItsWay(flyer, now));
    sparks.step(size.unit, now);
    // A celebration asks for more frames even when all stands still, or its end would not be
    // noticed. A half-built wall asks for none.
    return line.length > 0 || this.flyers.length > 0 || sparks.length > 0 || this.partySince !== null;
  }

  /**
   * Tiles at rest count as something to show, though they need no frames.
   */
  protected override get isEmpty(): boolean {
    const { flyers, sparks, cells } = this;
    return flyers.length + sparks.length === 0 && cells.every(cell => cell === null);
  }

  protected override get isBlank(): boolean {
    return super.isBlank && !this.config.background;
  }

  private launch(item: EmoteItem, now: number): void {
    // Done before the aims are collected, so the tile that the removed flyer was heading for is
    // free again.
    if (this.flyers.length >= this.config.maxOnScreen) this.flyers.shift();
    const flight = flightOf(1000 * random());
    const { cells } = this;
    if (cells.length === 0) {
      this.flyers.push({ ...shownAs(item), flight, born: now, cell: -1 });
      return;
    }
    // Tiles on which somebody is about to land count as taken, so no two flyers share one.
    const aims = new Set(this.flyers.map(({ cell }) => cell));
    const cell = pickFreeSlot(
      cells.map((taken, index) => taken !== null || aims.has(index)),
      flight.slot,
    );
    // With no free tile the item is dropped.
    if (cell >= 0) this.flyers.push({ ...shownAs(item), flight, born: now, cell });
  }

  /**
   * Also lands whoever has arrived. With a flight of 2 seconds and a linger of 1, a free flyer
   * lasts 3500 ms; one bound for a tile lands after 1600.
   */
  private isOnItsWay(flyer: EmoteFlyer, now: number): boolean {
    const { flight, linger } = this.config;
    const age = now - flyer.born;
    if (flyer.cell < 0) return age < 1000 * (flight + linger) + fadeMs;
    if (age < 1000 * flight * boundPace) return true;
    this.land(flyer, now);
    return false;
  }

  private land({ item, cell }: EmoteFlyer, now: number): void {
    const { cells, sparks, size } = this;
    // Whoever has the tile keeps it.
    if (cells[cell] !== null) return;
    // `at` comes after the spread to replace `longAgo`, so the landing is animated.
    cells[cell] = { ...cellOf(item, cell), at: now };
    const { x, y, side } = this.tile(cell);
    for (let spark = 0; spark < 5; spark++) sparks.add(x, y, 2.2 * side, '#ffe9a8', size.unit, now);
    // Before saving, so that the raised count is stored with the full wall.
    if (!cells.includes(null)) this.celebrate(now);
    this.save();
  }

  private celebrate(now: number): void {
    const { sparks, size } = this;
    this.partySince = now;
    this.walls += 1;
    this.keeper.onWall(this.walls, true);
    // Uses up whatever room the landing sparks have left; it is read once, before the loop adds
    // any.
    for (let left = sparks.room; left > 0; left--) {
      const color = partyColors[left % partyColors.length]!;
      sparks.add(size.w / 2, size.h / 2, 1.4 * max(size.w, size.h), color, size.unit, now);
    }
  }

  private tile(index: number): Tile {
    return tileAt(index, this.config, this.size);
  }

  private get itemSize(): number {
    return 30 * this.size.unit * this.config.size;
  }

  /**
   * Items that look alike share one sprite per size. Callers skip the item when this gives null.
   */
  private spriteOf({ item, look }: Shown, size: number): Sprite | null {
    return this.sprites.get(`${look}|${size.toFixed(1)}`, parts =>
      emoteSprite(item, size, this.size.ratio, this.config, parts),
    );
  }

  protected override draw(context: CanvasRenderingContext2D, now: number): void {
    this.drawCells(context, now);
    for (const flyer of this.flyers) this.drawFlyer(context, flyer, now);
    this.sparks.draw(context, now);
  }

  private drawCells(context: CanvasRenderingContext2D, now: number): void {
    const { cells, partySince, size } = this;
    // A tile's content takes at most 0.82 of its side: 41 for a side of 50.
    const itemSize = cells.length > 0 ? min(this.itemSize, 0.82 * this.tile(0).side) : 0;
    for (const [index, cell] of cells.entries()) {
      const sprite = cell && this.spriteOf(cell, itemSize);
      if (!sprite) continue;
      const { x, y } = this.tile(index);
      // Distance from the middle as a share of the longer side: 0 there, about 0.62 in a corner of
      // a stage of 360 by 500.
      const away = hypot(x - size.w / 2, y - size.h / 2) / max(size.w, size.h);
      const { scale, opacity } =
        partySince === null
          ? { scale: landingScale(now - cell.at), opacity: 1 }
          : tileInParty(now - partySince, away);
      context.globalAlpha = opacity;
      drawSprite(context, sprite, x, y, { angle: cell.tilt, scale, onPixels: scale === 1 && size.ratio });
    }
    context.globalAlpha = 1;
  }

  private drawFlyer(context: CanvasRenderingContext2D, flyer: EmoteFlyer, now: number): void {
    const { config, size, itemSize } = this;
    const { flight, born, cell } = flyer;
    const tile = cell < 0 ? null : this.tile(cell);
    // The same size as in `drawCells`, so the item does not jump in size when it lands.
    const sprite = this.spriteOf(flyer, tile ? min(itemSize, 0.82 * tile.side) : itemSize);
    if (!sprite) return;

    const age = now - born;
    const flightMs = 1000 * config.flight;
    const way = min(1, age / (tile ? boundPace * flightMs : flightMs));
    // Fast at first, then slowing down, and more so towards a tile: halfway in time it has covered
    // 0.875 of its path, a free flyer 0.75.
    const done = 1 - (1 - way) ** (tile ? 3 : 2);
    const from = { x: flight.fromX * size.w, y: size.h + 0.6 * itemSize };
    const to = tile ?? { x: flight.toX * size.w, y: flight.toY * size.h };
    // The control point of the curve. Midway between the ends it makes a straight line; the
    // magnet's lies in the upper middle and draws all paths towards it.
    const bend =
      config.theme.id === 'magnet'
        ? { x: size.w / 2, y: 0.45 * size.h }
        : { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
    const along = (axis: 'x' | 'y') =>
      (1 - done) ** 2 * from[axis] + 2 * (1 - done) * done * bend[axis] + done ** 2 * to[axis];
    // Ends exactly at the tilt that `cellOf` gives the tile, so landing brings no jerk.
    const angle = tile ? emoteTilt(cell) * done + (1 - done) * flight.spin * PI : flight.spin * 2 * PI * done;

    // Negative until flight and linger are over. At 310 ms the opacity is 0.38, and it reaches 0
    // just when `isOnItsWay` lets the flyer go.
    const late = age - flightMs - 1000 * config.linger;
    context.globalAlpha = tile ? 1 : min(1, max(0, 1 - late / fadeMs));
    // Grows from 0.2 to full size over the first 40 percent of the way: 0.6 at a fifth of it.
    const [x, y, scale] = [along('x'), along('y'), 0.2 + 0.8 * min(1, way / 0.4)];
    const bloom = this.sprites.get('bloom', () => bloomSprite(itemSize, size.ratio, config));
    // So soft a light never jerks.
    if (bloom) drawSprite(context, bloom, x, y, { scale, onPixels: size.ratio });
    drawSprite(context, sprite, x, y, { angle, scale, onPixels: way === 1 && size.ratio });
    context.globalAlpha = 1;
  }
}

/**
 * Emoji size is left out on purpose of keeping tiles: a change that does not touch this string
 * keeps the wall.
 */
const layoutOf = ({ theme, cols, rows }: EmoteConfig): string => `${theme.id} ${cols} ${rows}`;

/**
 * Two faces without a picture whose names share an initial get the same look, and so one sprite.
 */
function shownAs(item: EmoteItem): Shown {
  const { kind } = item;
  if (kind === 'emoji') return { item, look: item.text };
  // Viewers without a picture share their letters.
  return { item, look: [kind, item.url, kind === 'face' ? initialOf(item.name) : ''].join('|') };
}

const cellOf = (item: EmoteItem, index: number): EmoteCell => ({
  ...shownAs(item),
  tilt: emoteTilt(index),
  at: longAgo,
});
