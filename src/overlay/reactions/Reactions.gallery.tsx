/*
 * Shows canvas drawings to be looked at: rows of sample viewers with gifts in styles of glow, and
 * an effect in which faces fall. The rows draw straight to their own canvas when a size is told or
 * a picture arrives. The effect goes through an engine: viewers wait in a `DueQueue`, `step` turns
 * those that are due into drops and moves them, and `draw` copies a cached sprite for each. What
 * adds to the line must also wake the engine, as `rain` does.
 */
import { type CSSProperties, useRef, useState } from 'react';
import type { ChatUser } from '@/core/model/events/events';
import { glowLayers, glowStyles, resolveGlow } from '@/overlay/looks';
import {
  CanvasEngine,
  DueQueue,
  drawContain,
  drawCover,
  drawSprite,
  drawWithGlow,
  fitCanvas,
  loadImage,
  makeSprite,
  rgbaOf,
  roundRectPath,
  type Sprite,
  type SpriteParts,
  sampleReaction,
  useCanvasEngine,
  useCanvasSize,
} from '.';

const backs = ['#1b2436', '#f3e3c7'];

/** Sample viewers with their gifts, in each style of glow; drawn anew when the window changes its size. */
export const Sprites = () =>
  glowStyles.slice(1).map((style, index) => (
    <div key={style} style={{ '--u': '2px', height: 110, background: backs[index % 2] } as CSSProperties}>
      <Row style={style} />
    </div>
  ));

function Row({ style }: { style: string }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useCanvasSize(canvas, size => {
    const context = canvas.current?.getContext('2d');
    if (!canvas.current || !context) return;
    fitCanvas(canvas.current, size);
    const settings = {
      'lk.glowOn': true,
      'lk.glow': style,
      'lk.glowMode': 'custom',
      'lk.glowColor': '#ffb648',
    };
    const layers = glowLayers(resolveGlow({ kind: 'text', settings }));
    // Also handed to `loadImage`, to run again when a picture arrives. So it clears the canvas
    // first and sets the transform outright; `scale` would add up from one run to the next.
    const draw = () => {
      context.setTransform(size.ratio, 0, 0, size.ratio, 0, 0);
      context.clearRect(0, 0, size.w, size.h);
      for (let index = 0; index < 8; index++) {
        const { viewer, gift } = sampleReaction(index);
        // With a unit of 2 the squares are 56 wide, and their middles lie at 50, 140 and so on up
        // to 680.
        const [x, y, side] = [25 * size.unit + index * 45 * size.unit, 28 * size.unit, 28 * size.unit];
        const face = loadImage(viewer.avatar, draw);
        const picture = loadImage(gift.image, draw);
        drawWithGlow(context, layers, side * size.ratio, '#ffffff', () => {
          roundRectPath(context, x - side / 2, y - side / 2, side, side, side / 4);
          context.fillStyle = rgbaOf('222222', 1);
          context.fill();
        });
        if (face) drawCover(context, face, x - side / 2 + 2, y - side / 2 + 2, side - 4, side * 0.7);
        // The box begins at the middle of the square, so it reaches a fifth of a side beyond the
        // lower right corner.
        if (picture) drawContain(context, picture, x, y, side * 0.7, side * 0.7);
      }
    };
    draw();
  });
  return <canvas ref={canvas} style={{ width: '100%', height: '100%' }} />;
}

// ---- An effect, as widgets make them ------------------------------------------------------------------

interface Drop {
  viewer: ChatUser;
  x: number;
  y: number;
  speed: number;
}

/** Viewers fall from the top, one after another, and lie on the floor until others push them out. */
class FaceRain extends CanvasEngine<{ most: number }> {
  private readonly line = new DueQueue<ChatUser>(40);
  private drops: Drop[] = [];
  private samples = 0;

  rain(viewers: readonly ChatUser[]) {
    this.line.add(viewers, this.now, 120);
    this.wake();
  }

  sample() {
    this.rain([sampleReaction(this.samples++).viewer]);
  }

  pose() {
    for (let count = 0; count < 5; count++) this.fall(sampleReaction(count).viewer);
    // `fall` starts them at the top, and a still has no steps to bring them down.
    for (const drop of this.drops) drop.y = this.floor;
    this.refresh();
  }

  private get floor() {
    return this.size.h - 14 * this.size.unit;
  }

  private fall(viewer: ChatUser) {
    // Stays between a tenth and nine tenths of the width. In a scene 300 wide the first four get
    // 30, 118.8, 207.6 and 56.4.
    const x = (0.1 + 0.8 * ((this.drops.length * 0.37) % 1)) * this.size.w;
    this.drops = [...this.drops, { viewer, x, y: 0, speed: 0 }].slice(-this.config.most);
  }

  protected override step(now: number, sinceLast: number) {
    for (const viewer of this.line.take(now)) this.fall(viewer);
    for (const drop of this.drops) {
      // Speed is in lengths per millisecond. With a unit of 1.5 and a frame of 16 ms it grows by
      // 0.048, which moves a new drop by 0.768 in that frame.
      drop.speed += 0.002 * this.size.unit * sinceLast;
      drop.y = Math.min(this.floor, drop.y + drop.speed * sinceLast);
    }
    // Those in line count too: between two viewers 120 ms apart there may be nothing falling.
    return this.line.length > 0 || this.drops.some(({ y }) => y < this.floor);
  }

  protected override draw(context: CanvasRenderingContext2D) {
    for (const { viewer, x, y } of this.drops) {
      // Keyed by the viewer alone, so drops of the same viewer share one sprite.
      const sprite = this.sprites.get(viewer.id, parts => this.faceOf(viewer, parts));
      if (sprite) drawSprite(context, sprite, x, y);
    }
  }

  private faceOf({ name, avatar }: ChatUser, { picture, letters }: SpriteParts): Sprite | null {
    const side = 28 * this.size.unit;
    return makeSprite(side, side, this.size.ratio, context => {
      // Null while the picture is on its way; the name stands in until the sprite is drawn again.
      const face = picture(avatar);
      context.fillStyle = '#7c3aed';
      // 7 radians are more than a full turn, so the circle closes.
      context.arc(side / 2, side / 2, side / 2, 0, 7);
      context.fill();
      context.clip();
      if (face) return drawCover(context, face, 0, 0, side, side);
      const font = `800 ${side / 3}px Rubik, sans-serif`;
      letters(font, name);
      context.font = font;
      context.fillStyle = '#ffffff';
      context.textAlign = 'center';
      context.fillText(name, side / 2, side * 0.62);
    });
  }
}

const strangers = ['Дима', 'سارة', 'נועה', 'Zoë'].map(name => ({ id: name, name, avatar: '' })); // untranslated: names

/** An effect in a preview, then as a still; a click sends viewers whose letters come from several font files. */
export const Effect = () => [false, true].map(still => <Rain key={String(still)} still={still} />);

function Rain({ still }: { still: boolean }) {
  // Kept in state so that the hook gets the same object at each rendering.
  const [config] = useState({ most: 12 });
  const { canvas, play } = useCanvasEngine(element => new FaceRain(element, config), config, {
    preview: true,
    sampleMs: 700,
  });
  return (
    <button
      type="button"
      className="stage"
      data-freeze={still ? '' : undefined}
      onClick={() => play(rain => rain.rain(strangers))}
      style={
        {
          '--u': '1.5px',
          position: 'relative',
          width: 300,
          height: 200,
          background: '#1b2436',
        } as CSSProperties
      }
    >
      {canvas}
    </button>
  );
}
