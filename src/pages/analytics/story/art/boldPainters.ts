/*
 * Paints five of the backgrounds onto the canvas it is given, from back to front, starting with a
 * gradient over the whole area. Places, sizes and tints come from the canvas's own random(), so
 * adding, dropping or reordering a call changes what is drawn after it. Shadow and opacity are
 * state of the shared context: a painter that sets them for one kind of shape puts them back
 * before it goes on.
 */
import { bolt, type Canvas, cloud, disc, fillDown, glow, noShadow, shadow, sparkles } from './brush';

export function arcade(canvas: Canvas): void {
  const { context, width, height, random } = canvas;
  const middle = width / 2;
  const horizon = 0.62 * height;
  fillDown(canvas, '#060818', '#120320');

  // The clip keeps the upper half of a circle, so the plain rectangles below come out as a half
  // sun standing on the horizon. It has to be restored before the glow and the grid, which reach
  // beyond it.
  context.save();
  context.beginPath();
  context.arc(middle, horizon, 360, Math.PI, 0);
  context.clip();
  const sun = context.createLinearGradient(0, horizon - 420, 0, horizon);
  sun.addColorStop(0, '#ff3df2');
  sun.addColorStop(1, '#ffb13d');
  context.fillStyle = sun;
  context.fillRect(middle - 360, horizon - 360, 720, 360);
  context.fillStyle = '#060818';
  // Stripes in the colour of the upper sky cut the sun into bands. They thicken upwards: 6 pixels
  // at 40 above the horizon, 18 pixels at 316 above it.
  for (let n = 0; n < 7; n++) context.fillRect(middle - 360, horizon - 40 - 46 * n, 720, 6 + 2 * n);
  context.restore();
  glow(canvas, middle, horizon, 700, '#ff3df2', 0.35);

  context.strokeStyle = '#00e5ff';
  context.lineWidth = 3;
  shadow(canvas, '#00e5ff', 14);
  // The lines leave the horizon 40 pixels apart and reach the foot 260 apart, which makes the
  // floor seem to come closer.
  for (let k = -12; k <= 12; k++) line(context, middle + 40 * k, horizon, middle + 260 * k, height);
  for (let n = 0; n < 14; n++) {
    // Squaring crowds the lines near the horizon: the eighth, n = 7, is halfway through the count
    // but only a quarter of the way down. Opacity grows from 0.35 along with it.
    const y = horizon + (n / 14) ** 2 * (height - horizon);
    context.globalAlpha = 0.35 + (0.65 * n) / 14;
    line(context, 0, y, width, y);
  }
  context.globalAlpha = 1;
  noShadow(canvas);

  for (let i = 0; i < 120; i++) {
    context.fillStyle = `rgba(255,255,255,${0.3 + random() * 0.7})`;
    context.fillRect(random() * width, random() * 0.95 * horizon, 2, 2);
  }
}

function line(context: CanvasRenderingContext2D, x: number, y: number, toX: number, toY: number): void {
  context.beginPath();
  context.moveTo(x, y);
  context.lineTo(toX, toY);
  context.stroke();
}

/** From the lowest flames to the hot ones before them: colours at the foot and at the tip. */
const fires = [
  ['rgba(140,20,0,0.75)', 'rgba(255,80,0,0)'],
  ['rgba(255,90,0,0.75)', 'rgba(255,160,0,0)'],
  ['rgba(255,200,60,0.8)', 'rgba(255,240,180,0)'],
] as const;

export function flames(canvas: Canvas): void {
  const { context, width, height, random } = canvas;
  fillDown(canvas, '#120202', '#2a0700');
  glow(canvas, width / 2, height, 1100, '#ff4d00', 0.7);
  for (const [layer, [foot, tip]] of fires.entries()) {
    // Each later layer is lower, at 0.42, 0.32 and 0.22 of the height, so the hot colours painted
    // last leave the darker flames visible above them.
    const highest = height * (0.42 - 0.1 * layer);
    for (let tongue = 0; tongue < 9; tongue++) {
      // Nine tongues are spread evenly from edge to edge, then moved by up to 60 pixels either
      // way.
      const x = (tongue / 8) * width + (random() - 0.5) * 120;
      const tall = highest * (0.6 + random() * 0.6);
      const wide = 160 + random() * 140;
      const fire = context.createLinearGradient(0, height, 0, height - tall);
      fire.addColorStop(0, foot);
      fire.addColorStop(1, tip);
      context.fillStyle = fire;
      context.beginPath();
      context.moveTo(x - wide / 2, height);
      const bend = x - 0.1 * wide + (random() - 0.5) * 80;
      const tipX = x + (random() - 0.5) * 60;
      // Two curves, up to the tip and down again, share the point at tipX; both ends stand on the
      // lower edge, which closes the shape when it is filled.
      context.bezierCurveTo(
        x - wide / 2,
        height - 0.5 * tall,
        bend,
        height - 0.7 * tall,
        tipX,
        height - tall,
      );
      context.bezierCurveTo(
        x + 0.1 * wide,
        height - 0.65 * tall,
        x + wide / 2,
        height - 0.45 * tall,
        x + wide / 2,
        height,
      );
      context.fill();
    }
  }
  for (let i = 0; i < 140; i++) {
    const y = height - random() * 0.9 * height;
    // Sparks may be brighter the lower they are: at half the height alpha lies between 0.3 and
    // 0.65.
    const alpha = 0.3 + (random() * 0.7 * y) / height;
    const x = random() * width;
    const size = 4 + random() * 10;
    glow(canvas, x, y, size, random() > 0.4 ? '#ffb347' : '#ff5a00', alpha);
  }
}

export function space(canvas: Canvas): void {
  const { context, width, height, random } = canvas;
  fillDown(canvas, '#03040d', '#070316');
  glow(canvas, 0.25 * width, 0.3 * height, 750, '#5b3dff', 0.45);
  glow(canvas, 0.8 * width, 0.55 * height, 650, '#ff3df2', 0.25);
  glow(canvas, 0.5 * width, 0.85 * height, 800, '#2ec9ff', 0.3);
  for (let i = 0; i < 420; i++) {
    // About 92 in 100 stars are small, with a radius of 0.8 to 2.2; the others get 2.5 to 4.5.
    const radius = random() < 0.92 ? 0.8 + random() * 1.4 : 2.5 + random() * 2;
    context.globalAlpha = 0.35 + random() * 0.65;
    context.fillStyle = random() > 0.85 ? '#cfe0ff' : '#ffffff';
    disc(canvas, random() * width, random() * height, radius);
  }
  context.globalAlpha = 1;

  const [x, y, radius] = [0.82 * width, 0.8 * height, 170];
  // The bright spot sits up and to the left of the centre by 0.4 of the radius, so the planet
  // looks lit from there.
  const ground = context.createRadialGradient(x - 68, y - 68, 17, x, y, radius);
  ground.addColorStop(0, '#9cb8ff');
  ground.addColorStop(0.6, '#3d4fb0');
  ground.addColorStop(1, '#0c1030');
  context.fillStyle = ground;
  disc(canvas, x, y, radius);
  context.strokeStyle = 'rgba(184,204,255,0.55)';
  context.lineWidth = 10;
  context.beginPath();
  context.ellipse(x, y, 289, 71.4, -0.35, 0, Math.PI * 2);
  context.stroke();
  sparkles(canvas, 30, { rgb: '220,230,255', size: [6, 14], alpha: [0.5, 0.5] });
}

export function lightning(canvas: Canvas): void {
  const { context, width, height, random } = canvas;
  fillDown(canvas, '#070a1c', '#120a2e');
  glow(canvas, 0.5 * width, 0.35 * height, 900, '#5a4dff', 0.4);
  // The clouds come before the bolts, which start at 0.18 of the height, within the band of up to
  // 0.22 where the clouds are centred.
  for (let i = 0; i < 18; i++) {
    const x = random() * width;
    const y = random() * 0.22 * height;
    const size = 90 + random() * 110;
    const red = 30 + Math.round(random() * 30);
    const green = 30 + Math.round(random() * 25);
    cloud(canvas, x, y, size, `rgba(${red},${green},${70 + Math.round(random() * 40)},0.85)`);
  }
  context.lineCap = 'round';
  context.lineJoin = 'round';
  for (const [across, length] of [
    [0.3, 0.75],
    [0.72, 0.6],
    [0.52, 0.4],
  ] as const) {
    const x = across * width;
    glow(canvas, x, 0.2 * height, 420, '#8fa8ff', 0.5);
    context.strokeStyle = '#9fb4ff';
    // Set after the glow, whose filled square would otherwise cast this shadow too, and cleared
    // before the next round.
    shadow(canvas, '#7f9bff', 40);
    bolt(canvas, x, 0.18 * height, length * height, 9);
    noShadow(canvas);
  }
  context.strokeStyle = 'rgba(170,190,255,0.25)';
  context.lineWidth = 2;
  for (let i = 0; i < 160; i++) {
    const x = random() * width;
    const y = random() * height;
    line(context, x, y, x - 12, y + 50);
  }
}

const glyphs = 'アイウエオカキクケコサシスセソ0123456789ABCDEF';
const cell = 34;

export function matrix(canvas: Canvas): void {
  const { context, width, height, random } = canvas;
  fillDown(canvas, '#020a05', '#00140a');
  glow(canvas, 0.5 * width, 0.5 * height, 1000, '#00ff88', 0.18);
  context.font = `700 ${cell}px monospace`;
  context.textAlign = 'center';
  for (let column = 0; column < width / cell; column++) {
    // The head may lie up to a fifth below the picture, so that some columns show just their tail.
    const head = random() * 1.2 * height;
    const length = 8 + Math.floor(random() * 26);
    for (let k = 0; k < length; k++) {
      const y = head - cell * k;
      // Glyphs out of view are skipped before random() is asked for a glyph; moving this check
      // would change the columns that follow.
      if (y < -cell || y > height + cell) continue;
      const glyph = glyphs[Math.floor(random() * glyphs.length)]!;
      if (k === 0) {
        shadow(canvas, '#00ff88', 24);
        context.fillStyle = '#d9ffe9';
      } else {
        noShadow(canvas);
        // The tail fades upwards to a floor of 0.08: with a length of 10, the glyph at k = 5 gets
        // 0.4, and the last one, at k = 9, would get 0 without the floor.
        context.fillStyle = `rgba(0,${180 + Math.round(random() * 75)},100,${Math.max(0.08, 0.9 - k / length)})`;
      }
      context.fillText(glyph, cell * column + cell / 2, y);
    }
  }
  noShadow(canvas);
}
