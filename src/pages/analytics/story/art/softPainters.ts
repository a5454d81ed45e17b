/*
 * Paints the other five backgrounds with the shapes of the brush module, from a gradient at the
 * back to fine details in front. As each value comes from the canvas's random(), the order of the
 * calls decides the picture: a new call in a loop moves the shapes that follow. Opacity and shadow
 * stay on the context until they are changed, so they are put back after a loop, or set inside
 * turned(), which restores them.
 */
import {
  butterfly,
  type Canvas,
  cloud,
  disc,
  fillDown,
  fillDownAt,
  glow,
  heart,
  noShadow,
  petal,
  shadow,
  sparkles,
  turned,
} from './brush';

const fullCircle = Math.PI * 2;

export function hearts(canvas: Canvas): void {
  const { context, width, height, random } = canvas;
  fillDown(canvas, '#5a0f33', '#1a0410');
  glow(canvas, 0.8 * width, 0.12 * height, 700, '#ff4f8b', 0.55);
  glow(canvas, 0.15 * width, 0.85 * height, 800, '#ff86c0', 0.4);
  for (let i = 0; i < 46; i++) {
    const size = 24 + random() * 90;
    const x = random() * width;
    const y = random() * height;
    // The angle is drawn before the callback runs, and opacity and colour within it; that order is
    // part of the picture. The turn stays within 0.4 radians either way, so the hearts remain
    // upright.
    turned(canvas, x, y, (random() - 0.5) * 0.8, () => {
      // The blur grows with the heart, from about 14 pixels for the smallest to 68 for the
      // largest.
      shadow(canvas, '#ff5fa2', 0.6 * size);
      context.globalAlpha = 0.12 + random() * 0.35;
      context.fillStyle = random() > 0.5 ? '#ff8fbf' : '#ff3d7f';
      heart(context, size);
    });
  }
  sparkles(canvas, 60, { rgb: '255,230,240', size: [4, 12], alpha: [0.4, 0.5] });
}

const wings = ['rgba(214,170,255,0.55)', 'rgba(255,170,230,0.5)', 'rgba(170,200,255,0.5)'] as const;

export function butterflies(canvas: Canvas): void {
  const { context, width, height, random } = canvas;
  fillDown(canvas, '#2e1450', '#0c0618');
  glow(canvas, 0.2 * width, 0.15 * height, 650, '#c08bff', 0.5);
  glow(canvas, 0.85 * width, 0.7 * height, 750, '#ff9ee6', 0.35);
  for (let i = 0; i < 260; i++) {
    context.globalAlpha = 0.2 + random() * 0.6;
    context.fillStyle = random() > 0.5 ? '#ffffff' : '#e2c6ff';
    disc(canvas, random() * width, random() * height, 1 + random() * 2.5);
  }
  context.globalAlpha = 1;
  // Set once before the loop, while the context is not yet turned, so the blur follows the scale
  // alone; each butterfly inherits it.
  shadow(canvas, '#d9a8ff', 30);
  for (let i = 0; i < 18; i++) {
    const x = random() * width;
    const y = random() * height;
    const size = 40 + random() * 70;
    // Going round the three colours gives each of them 6 of the 18 butterflies.
    butterfly(canvas, x, y, size, (random() - 0.5) * 1.2, wings[i % 3]!);
  }
  noShadow(canvas);
  sparkles(canvas, 40, { rgb: '255,255,255', size: [5, 14], alpha: [0.5, 0.5] });
}

/** Start, control point and end of each branch, and its width. */
const branches = [
  [-40, 260, 260, 300, 620, 520, 26],
  [300, 400, 420, 330, 460, 180, 14],
  [420, 470, 600, 520, 760, 640, 12],
] as const;

export function sakura(canvas: Canvas): void {
  const { context, width, height, random } = canvas;
  fillDown(canvas, '#4a1838', '#1a0718');
  // A small, nearly opaque light makes the moon, and the wide faint one after it, at the same
  // point, its halo.
  glow(canvas, 0.75 * width, 0.18 * height, 260, '#fff1f6', 0.9);
  glow(canvas, 0.75 * width, 0.18 * height, 700, '#ff9fc8', 0.45);

  context.strokeStyle = 'rgba(40,12,28,0.85)';
  context.lineCap = 'round';
  // The branches stand at fixed pixels, unlike the lights, which follow the width and height. The
  // blossoms below are placed to match them.
  for (const [x, y, controlX, controlY, endX, endY, thickness] of branches) {
    context.lineWidth = thickness;
    context.beginPath();
    context.moveTo(x, y);
    context.quadraticCurveTo(controlX, controlY, endX, endY);
    context.stroke();
  }

  for (let i = 0; i < 26; i++) {
    // One chance moves x and y together, so the blossoms follow the slant of the branches: at 0.5
    // the middle is (370, 420), then spread by up to 40 across and 60 down.
    const along = random();
    const x = -20 + 780 * along + (random() - 0.5) * 80;
    const y = 230 + 380 * along + (random() - 0.5) * 120;
    shadow(canvas, '#ffb3d6', 20);
    for (let k = 0; k < 5; k++) {
      // Five petals, 72 degrees apart. The centre of a petal lies 16 pixels out and its half
      // length is 16 too, so the inner tips meet in the middle; the added quarter turn points the
      // outer tips away from it.
      const angle = (fullCircle * k) / 5;
      const [petalX, petalY] = [x + Math.cos(angle) * 16, y + Math.sin(angle) * 16];
      petal(canvas, petalX, petalY, 16, angle + Math.PI / 2, '#ffc4dd');
    }
    noShadow(canvas);
    context.fillStyle = '#ff6fa8';
    disc(canvas, x, y, 6);
  }

  for (let i = 0; i < 70; i++) {
    // Set outside petal(), whose save and restore keep it, so it holds for this petal until the
    // next round.
    context.globalAlpha = 0.35 + random() * 0.55;
    const x = random() * width;
    const y = random() * height;
    const size = 8 + random() * 16;
    const angle = random() * fullCircle;
    petal(canvas, x, y, size, angle, random() > 0.5 ? '#ffc4dd' : '#ff94bf');
  }
  context.globalAlpha = 1;
  sparkles(canvas, 40, { rgb: '255,236,245', size: [4, 10], alpha: [0.4, 0.5] });
}

export function bubbles(canvas: Canvas): void {
  const { context, width, height, random } = canvas;
  fillDown(canvas, '#3a2266', '#160b2c');
  glow(canvas, 0.2 * width, 0.25 * height, 750, '#ff9ee6', 0.4);
  glow(canvas, 0.85 * width, 0.75 * height, 800, '#8fd3ff', 0.35);
  context.lineCap = 'round';
  for (let i = 0; i < 34; i++) {
    const radius = 30 + random() * 120;
    const x = random() * width;
    const y = random() * height;
    const tint = random() > 0.5 ? '255,170,235' : '160,215,255';
    // The gradient starts from a spot up and to the left and is densest at the rim, which makes
    // the bubble look hollow.
    const [lightX, lightY] = [x - 0.3 * radius, y - 0.3 * radius];
    const skin = context.createRadialGradient(lightX, lightY, 0.1 * radius, x, y, radius);
    skin.addColorStop(0, `rgba(${tint},0.05)`);
    skin.addColorStop(0.85, `rgba(${tint},0.12)`);
    skin.addColorStop(1, `rgba(${tint},0.45)`);
    context.fillStyle = skin;
    disc(canvas, x, y, radius);
    context.strokeStyle = `rgba(255,255,255,${0.25 + random() * 0.3})`;
    context.lineWidth = 2;
    // No new path is begun here: the stroke runs along the circle that disc() has just filled.
    context.stroke();
    context.beginPath();
    // The reflection is an arc inside the upper left edge, from 198 to 252 degrees. Its line is 9
    // pixels wide at a radius of 150 and never thinner than 2.
    context.arc(x, y, 0.72 * radius, 1.1 * Math.PI, 1.4 * Math.PI);
    context.strokeStyle = 'rgba(255,255,255,0.7)';
    context.lineWidth = Math.max(2, 0.06 * radius);
    context.stroke();
  }
  sparkles(canvas, 80, { rgb: '255,255,255', size: [3, 9], alpha: [0.4, 0.6] });
}

export function dreamsky(canvas: Canvas): void {
  const { context, width, height, random } = canvas;
  fillDownAt(canvas, [
    [0, '#2b1650'],
    [0.45, '#9c3f86'],
    [0.75, '#ff8a8a'],
    [1, '#ffc58a'],
  ]);
  context.fillStyle = '#ffffff';
  for (let i = 0; i < 160; i++) {
    context.globalAlpha = 0.3 + random() * 0.7;
    disc(canvas, random() * width, random() * 0.45 * height, 0.8 + random() * 2);
  }
  context.globalAlpha = 1;

  const [moonX, moonY] = [0.25 * width, 0.16 * height];
  // Comes before the crescent, since the light would otherwise wash over the moon.
  glow(canvas, moonX, moonY, 360, '#ffe6f6', 0.5);
  crescent(canvas, moonX, moonY);

  shadow(canvas, 'rgba(255,200,230,0.6)', 40);
  for (let i = 0; i < 14; i++) {
    const y = height * (0.55 + random() * 0.45);
    const x = random() * width;
    const size = 70 + random() * 80;
    // Red stays at 255 while green reaches 190 to 230 and blue 215 to 245, so every cloud is a
    // pale pink.
    const green = 190 + Math.round(random() * 40);
    const blue = 215 + Math.round(random() * 30);
    cloud(canvas, x, y, size, `rgba(255,${green},${blue},${0.35 + random() * 0.35})`);
  }
  noShadow(canvas);
  sparkles(canvas, 30, { rgb: '255,240,250', size: [5, 12], alpha: [0.5, 0.5], down: 0.6 });
}

/** The moon is drawn only where its bite isn't: cut out afterwards, the bite would be a hole in the sky. */
function crescent({ context, width, height }: Canvas, x: number, y: number): void {
  // The restore at the end lifts the clip; without it the clouds drawn later would have the same
  // gap.
  context.save();
  context.beginPath();
  context.rect(0, 0, width, height);
  context.arc(x + 50, y - 30, 100, 0, fullCircle);
  // By the even-odd rule, the area inside both the rectangle and the circle counts as outside. The
  // disc is thus drawn everywhere but in the bite, which lies up and to the right, and leaves the
  // crescent at the lower left.
  context.clip('evenodd');
  context.fillStyle = '#fff4fb';
  disc({ context }, x, y, 110);
  context.restore();
}
