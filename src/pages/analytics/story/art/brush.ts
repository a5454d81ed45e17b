/** What the painters share. All sizes are pixels of the whole picture. */

export interface Canvas {
  /**
   * Its transform maps these pixels to the real surface, so a painter must add to it, as turned()
   * does, and not replace it.
   */
  context: CanvasRenderingContext2D;
  width: number;
  height: number;
  /** Chance between 0 and 1. The order in which a painter asks for it is part of the picture. */
  random: () => number;
}

const fullCircle = Math.PI * 2;

/**
 * Spreads the colours evenly: three of them stand at 0, 0.5 and 1. It needs at least two, as the
 * division by length - 1 has no valid result for one.
 */
export function fillDown({ context, width, height }: Canvas, ...colors: string[]): void {
  fillDownAt(
    { context, width, height },
    colors.map((color, i) => [i / (colors.length - 1), color]),
  );
}

export function fillDownAt(
  { context, width, height }: Pick<Canvas, 'context' | 'width' | 'height'>,
  stops: readonly (readonly [at: number, color: string])[],
): void {
  const gradient = context.createLinearGradient(0, 0, 0, height);
  for (const [at, color] of stops) gradient.addColorStop(at, color);
  context.fillStyle = gradient;
  context.fillRect(0, 0, width, height);
}

/**
 * Leaves globalAlpha at 1, whatever it was before, so a caller that wants another opacity for its
 * next shape sets it after this call.
 */
export function glow(
  { context }: Pick<Canvas, 'context'>,
  x: number,
  y: number,
  radius: number,
  color: string,
  alpha: number,
): void {
  const gradient = context.createRadialGradient(x, y, 0, x, y, radius);
  gradient.addColorStop(0, color);
  gradient.addColorStop(1, 'rgba(0,0,0,0)');
  context.globalAlpha = alpha;
  context.fillStyle = gradient;
  // The square needs no clip: beyond the radius the gradient stays fully transparent, and the
  // corners change nothing.
  context.fillRect(x - radius, y - radius, radius * 2, radius * 2);
  context.globalAlpha = 1;
}

/** A shadow isn't scaled with the drawing by itself: without this it would swallow the small pictures of the tiles. */
export function shadow({ context }: Pick<Canvas, 'context'>, color: string, blur: number): void {
  context.shadowColor = color;
  // The a of the transform is its horizontal scale: at a tenth of the size a blur of 30 becomes 3.
  // Under a rotation it also carries the cosine of the angle, so this is best called before
  // turning, or within a slight turn.
  context.shadowBlur = blur * context.getTransform().a;
}

export function noShadow({ context }: Pick<Canvas, 'context'>): void {
  context.shadowColor = 'transparent';
  context.shadowBlur = 0;
}

/**
 * Fills with the current fillStyle and leaves its circle as the current path; bubbles strokes that
 * same path right afterwards.
 */
export function disc({ context }: Pick<Canvas, 'context'>, x: number, y: number, radius: number): void {
  context.beginPath();
  context.arc(x, y, radius, 0, fullCircle);
  context.fill();
}

/** A star of four points. */
export function sparkle({ context }: Canvas, x: number, y: number, size: number, color: string): void {
  // The four curves share the centre as control point, which pulls the sides inwards and leaves
  // four sharp tips.
  context.fillStyle = color;
  context.beginPath();
  context.moveTo(x, y - size);
  context.quadraticCurveTo(x, y, x + size, y);
  context.quadraticCurveTo(x, y, x, y + size);
  context.quadraticCurveTo(x, y, x - size, y);
  context.quadraticCurveTo(x, y, x, y - size);
  context.fill();
}

/** Sparkles all over; `rgb` are their three channels. */
export function sparkles(
  canvas: Canvas,
  count: number,
  {
    rgb,
    size: [least, more],
    alpha,
    down = 1,
  }: { rgb: string; size: [number, number]; alpha: [number, number]; down?: number },
): void {
  // The pairs are a least value and a range on top of it, not a minimum and a maximum: a size of
  // [6, 14] gives 6 to 20. With down at 0.6 the sparkles stay in the upper 60 percent.
  const { random, width, height } = canvas;
  for (let i = 0; i < count; i++) {
    const x = random() * width;
    const y = random() * height * down;
    const size = least + random() * more;
    sparkle(canvas, x, y, size, `rgba(${rgb},${alpha[0] + random() * alpha[1]})`);
  }
}

/** Draws around a point, turned by an angle. */
export function turned(
  { context }: Canvas,
  x: number,
  y: number,
  angle: number,
  draw: (context: CanvasRenderingContext2D) => void,
): void {
  // The restore also takes back colours, opacity and shadow that draw sets, so they don't leak
  // into the next shape.
  context.save();
  context.translate(x, y);
  context.rotate(angle);
  draw(context);
  context.restore();
}

/**
 * Drawn around the origin, so the caller moves the context there first, as turned() does. The
 * colour is the caller's too.
 */
export function heart(context: CanvasRenderingContext2D, r: number): void {
  context.beginPath();
  context.moveTo(0, 0.35 * r);
  context.bezierCurveTo(-0.9 * r, -0.25 * r, -0.45 * r, -0.95 * r, 0, -0.45 * r);
  context.bezierCurveTo(0.45 * r, -0.95 * r, 0.9 * r, -0.25 * r, 0, 0.35 * r);
  context.closePath();
  context.fill();
}

export function butterfly(
  canvas: Canvas,
  x: number,
  y: number,
  r: number,
  angle: number,
  color: string,
): void {
  turned(canvas, x, y, angle, context => {
    context.fillStyle = color;
    // The side flips both the offset and the tilt, so the right wings mirror the left ones.
    for (const side of [-1, 1]) {
      ellipse(context, 0.45 * side * r, -0.2 * r, 0.5 * r, 0.36 * r, 0.5 * side);
      ellipse(context, 0.35 * side * r, 0.32 * r, 0.32 * r, 0.24 * r, -0.4 * side);
    }
    context.fillStyle = 'rgba(40,10,60,0.8)';
    ellipse(context, 0, 0, 0.07 * r, 0.45 * r, 0);
  });
}

/**
 * Each ellipse is filled by itself, so where two translucent wings overlap the colour grows
 * denser.
 */
function ellipse(
  context: CanvasRenderingContext2D,
  x: number,
  y: number,
  across: number,
  down: number,
  turn: number,
): void {
  context.beginPath();
  context.ellipse(x, y, across, down, turn, 0, fullCircle);
  context.fill();
}

export function petal(canvas: Canvas, x: number, y: number, r: number, angle: number, color: string): void {
  turned(canvas, x, y, angle, context => {
    context.fillStyle = color;
    context.beginPath();
    context.moveTo(0, -r);
    context.bezierCurveTo(0.8 * r, -0.6 * r, 0.6 * r, 0.6 * r, 0, r);
    context.bezierCurveTo(-0.6 * r, 0.6 * r, -0.8 * r, -0.6 * r, 0, -r);
    context.fill();
  });
}

/**
 * Offset across, offset down and radius of each puff, as shares of the cloud's size.
 */
const puffs = [
  [0, 0, 1],
  [0.9, 0.15, 0.8],
  [-0.9, 0.2, 0.75],
  [0.4, -0.45, 0.75],
  [-0.4, -0.35, 0.7],
] as const;

/**
 * All puffs go into one path that is filled once: a translucent cloud keeps one even tone where
 * they overlap.
 */
export function cloud({ context }: Canvas, x: number, y: number, r: number, color: string): void {
  context.fillStyle = color;
  context.beginPath();
  for (const [across, down, size] of puffs) {
    const [centre, level, radius] = [x + across * r, y + down * r, size * r];
    // Starts at the point where the arc begins; without it a line would join each circle to the
    // one before.
    context.moveTo(centre + radius, level);
    context.arc(centre, level, radius, 0, fullCircle);
  }
  context.fill();
}

/** Runs down in jags and branches on its way. */
export function bolt(canvas: Canvas, x: number, y: number, length: number, width: number): void {
  const { context, random } = canvas;
  const end = y + length;
  // The width is set at each stroke because a branch drawn in between has left its own, thinner
  // one.
  const stroke = () => {
    context.lineWidth = width;
    context.stroke();
  };
  context.beginPath();
  context.moveTo(x, y);
  // A step goes down 40 to 100 pixels, so the last one can pass the end by less than 100.
  while (y < end) {
    x += (random() - 0.5) * 90;
    y += 40 + random() * 60;
    context.lineTo(x, y);
    // The width limit ends the recursion: a bolt of 9 has branches of 4.5, these have branches of
    // 2.25, and those have none. The path so far is stroked first, as the branch begins a new
    // path; afterwards the bolt goes on from the fork.
    if (random() < 0.18 && width > 3) {
      stroke();
      bolt(canvas, x, y, length * 0.35, width * 0.5);
      context.beginPath();
      context.moveTo(x, y);
    }
  }
  stroke();
}
