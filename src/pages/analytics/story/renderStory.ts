/*
 * Draws the whole thank-you picture on a canvas: background, streamer, figures, message, ranking
 * sections and footer. Pictures and fonts are loaded first, so that the drawing itself runs in one
 * go without waiting. A running y passes from the head through the message to the sections, which
 * shrink their rows to the space that is left. The text goes through write(), which leaves its
 * font set on the context; several measurements rely on that.
 */
import type { ChatUser } from '@/core/model/events/events';
import { initialOf } from '@/core/model/text/format';
import { formatHe } from '@/core/model/text/numbers';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { currentLanguage, translate, wordAfter } from '@/core/model/text/translate';
import { visibleName } from '@/core/model/viewers/username';
import { artThemeOf } from './art/artThemes';
import { turnedArt } from './art/turnedArt';
import type { StoryInput, StorySection } from './storyInput';
import { loadStoryImage } from './storyPictures';
import { storySize } from './storySize';
import { fitText, wrapLines } from './storyText';
import { type StoryColors, storyColors } from './storyThemes';

const { width: W, height: H } = storySize;
const middle = W / 2;

export const StoryFont = "'Rubik', 'Assistant', 'Segoe UI', sans-serif";
const rankColors = ['#ffcb45', '#d9dde6', '#e0905a'] as const;
/**
 * Places count from 1; from the fourth on, the colour is a half-transparent white.
 */
const rankColor = (place: number): string => rankColors[place - 1] ?? 'rgba(255,255,255,0.5)';

type Pictures = ReadonlyMap<string, HTMLImageElement | null>;

/** The newest rendering of each canvas: an older one may wait longer for its pictures, and must not come after it. */
const newest = new WeakMap<HTMLCanvasElement, StoryInput>();

/** Answers false when nothing was drawn: without a drawing surface, or when a newer rendering has begun meanwhile. */
export async function renderStory(canvas: HTMLCanvasElement, input: StoryInput): Promise<boolean> {
  newest.set(canvas, input);
  const [pictures] = await Promise.all([loadPictures(input), loadFonts(input)]);
  // Compares the objects themselves, not their content: a later call with another input object
  // wins, even when both would give the same picture.
  if (newest.get(canvas) !== input) return false;
  // Setting the size clears the canvas and resets its context, even when the numbers stay the
  // same. It happens after the waiting, so the old picture stays visible until the new one can be
  // drawn.
  canvas.width = W;
  canvas.height = H;
  const context = canvas.getContext('2d');
  if (!context) return false;
  draw(context, input, pictures);
  return true;
}

async function loadPictures({ avatar, sections }: StoryInput): Promise<Pictures> {
  // The same person can stand in several sections; the Set has each address loaded once. The map
  // keeps null for a picture that could not be had, and the initial is drawn instead.
  const addresses = [avatar, ...sections.flatMap(({ rows }) => rows.map(({ user }) => user.avatar))];
  return new Map(
    await Promise.all(
      [...new Set(addresses)].map(async address => [address, await loadStoryImage(address)] as const),
    ),
  );
}

/** A canvas doesn't wait for its fonts: without this the first picture would have other letters than the next. */
async function loadFonts(input: StoryInput): Promise<void> {
  // The text tells the browser which parts of a font are needed, as a font can be split by script.
  // A failed load is ignored, and the drawing goes on with the fonts that are there.
  await document.fonts?.load(`800 64px ${StoryFont}`, JSON.stringify(input) + footer()).catch(() => {});
}

const footer = () => translate('נוצר עם TAVRO');

function draw(context: CanvasRenderingContext2D, input: StoryInput, pictures: Pictures): void {
  const colors = storyColors(input);
  drawBackground(context, input, colors);
  context.textBaseline = 'alphabetic';

  const avatar = pictures.get(input.avatar) ?? null;
  drawAvatarCircle(context, avatar, input.name, middle, 260, 130, colors.glow);
  let y = 460;
  write(context, input.name, middle, y, { font: '800 64px', color: '#ffffff', width: 880 });

  // Nothing is told of nought, which is also what stands there when TikTok has told no number.
  const figures = [
    input.viewers && translate('{0} צופים בשידור', formatHe(input.viewers)),
    input.likes && translate('❤ {0} לייקים', formatHe(input.likes)),
  ].filter(Boolean);
  if (figures.length > 0) {
    y += 64;
    write(context, figures.join('   ·   '), middle, y, { font: '600 36px', color: colors.accent });
  }

  // The first baseline of the message is 570, or 634 when the line of figures is shown. The y that
  // comes back is where a further line would stand.
  y = drawMessage(context, input.message, y + 110, colors.glow);
  drawSections(
    context,
    input.sections.filter(({ rows }) => rows.length > 0),
    y,
    colors,
    pictures,
  );
  write(context, footer(), middle, 1840, {
    font: '600 30px',
    color: 'rgba(255,255,255,0.45)',
    direction: currentLanguage().dir,
  });
}

function drawBackground(
  context: CanvasRenderingContext2D,
  { theme, hue }: StoryInput,
  { top, bottom, glow }: StoryColors,
): void {
  // A painted background gets its hue by turning the finished picture, while the plain one is
  // built from the colours that storyColors has worked out.
  if (artThemeOf(theme)) {
    const art = turnedArt(theme, hue);
    if (art) context.drawImage(art, 0, 0);
    return;
  }
  const ground = context.createLinearGradient(0, 0, 0, H);
  ground.addColorStop(0, top);
  ground.addColorStop(1, bottom);
  context.fillStyle = ground;
  context.fillRect(0, 0, W, H);
  for (const [x, y, radius] of [
    [918, 120, 700],
    [108, 1720, 800],
  ] as const) {
    const light = context.createRadialGradient(x, y, 0, x, y, radius);
    // Two hex digits are appended as opacity, 55 being a third, so glow has to be a colour of six
    // hex digits.
    light.addColorStop(0, `${glow}55`);
    light.addColorStop(1, `${glow}00`);
    context.fillStyle = light;
    context.fillRect(0, 0, W, H);
  }
}

interface Writing {
  font: string;
  color: string;
  align?: CanvasTextAlign;
  /** A longer text is cut. */
  width?: number;
  direction?: CanvasDirection;
}

/** A name in another script keeps its dots and brackets where they belong: each text runs its own way. */
function write(
  context: CanvasRenderingContext2D,
  text: string,
  x: number,
  y: number,
  {
    font,
    color,
    align = 'center',
    width = Number.POSITIVE_INFINITY,
    direction = firstStrongDirection(text, 'rtl'),
  }: Writing,
): void {
  // Set before fitText runs, since measureText goes by the current font. It stays set afterwards,
  // and callers measure the same text with it.
  context.font = `${font} ${StoryFont}`;
  context.fillStyle = color;
  context.textAlign = align;
  context.direction = direction;
  context.fillText(fitText(text, width, measureIn(context)), x, y);
}

const measureIn = (context: CanvasRenderingContext2D) => (text: string) => context.measureText(text).width;

/** A message that is too long for its three lines is written smaller: half a sentence would thank nobody. */
const messageSizes = [72, 64, 56, 48, 40] as const;

function drawMessage(context: CanvasRenderingContext2D, message: string, y: number, glow: string): number {
  // Evens out the spaces so that the message can be compared with its wrapped lines joined again.
  const words = message.split(/\s+/).filter(Boolean).join(' ');
  const wrapped = (size: number) => {
    context.font = `800 ${size}px ${StoryFont}`;
    return wrapLines(message, 900, measureIn(context));
  };
  // Tries the sizes from the largest down and takes the first at which no word is lost: the joined
  // lines must equal the whole message. If none passes, the smallest is used, and wrapLines
  // decides what is left.
  const size = messageSizes.find(each => wrapped(each).join(' ') === words) ?? messageSizes.at(-1)!;
  const lines = wrapped(size);
  context.shadowColor = glow;
  context.shadowBlur = 30;
  for (const line of lines) {
    // One endless word would run out of the picture on both sides.
    write(context, line, middle, y, { font: `800 ${size}px`, color: '#ffffff', width: 900 });
    // A line takes 1.2 times its size: 86 pixels at 72, 48 at 40.
    y += Math.round(size * 1.2);
  }
  // Cleared here, or the sections and the footer would glow as well.
  context.shadowColor = 'transparent';
  context.shadowBlur = 0;
  return y;
}

function drawSections(
  context: CanvasRenderingContext2D,
  sections: readonly StorySection[],
  y: number,
  { glow, accent }: StoryColors,
  pictures: Pictures,
): void {
  // A heading counts as 1.4 rows, the 0.9 before its baseline and the 0.5 after it. The first has
  // a smaller gap, so the sum errs on the roomy side.
  const parts = sections.reduce((sum, { rows }) => sum + rows.length + 1.4, 0);
  // Two sections of three rows make 8.8 parts, so 900 free pixels give rows of 102; one such
  // section would give 204 and is held at 120. The 160 keeps the foot free, and the lower bound of
  // 1 avoids dividing by zero without sections.
  const height = Math.min(120, Math.floor((H - y - 160) / Math.max(1, parts)));
  for (const [place, { title, one, unit, rows }] of sections.entries()) {
    y += Math.round(height * (place > 0 ? 0.9 : 0.5));
    write(context, title, middle, y, { font: `800 ${Math.round(height * 0.48)}px`, color: accent });
    // Measured in the font that write() has just set, so that the two rules start 24 pixels beside
    // the title.
    const half = context.measureText(title).width / 2;
    context.strokeStyle = `${glow}aa`;
    context.lineWidth = 3;
    for (const side of [1, -1]) {
      context.beginPath();
      context.moveTo(middle + side * (half + 24), y - height * 0.16);
      context.lineTo(middle + side * (half + 200), y - height * 0.16);
      context.stroke();
    }
    y += Math.round(height * 0.5);
    for (const [i, { user, value }] of rows.entries()) {
      const picture = pictures.get(user.avatar) ?? null;
      // A value of one has a phrase of its own, without a number; other values are the number
      // followed by its unit.
      const text = value === 1 ? one : `${formatHe(value)} ${wordAfter(formatHe(value), unit)}`;
      drawRow(context, { user, place: i + 1, value: text }, picture, {
        y,
        height,
        accent,
      });
      y += height;
    }
  }
}

function drawRow(
  context: CanvasRenderingContext2D,
  { user: { id, name }, place, value }: { user: ChatUser; place: number; value: string },
  picture: HTMLImageElement | null,
  { y, height, accent }: { y: number; height: number; accent: string },
): void {
  const centre = y + height / 2;
  const color = rankColor(place);
  const isRtl = currentLanguage().dir === 'rtl';
  /** A place as it is in a row that runs from right to left. */
  const at = (x: number) => (isRtl ? x : W - x);
  // Sizes are shares of the row height, so a row that had to shrink keeps its proportions.
  const font = (weight: number, share: number) => `${weight} ${Math.round(height * share)}px`;
  context.fillStyle = 'rgba(255,255,255,0.05)';
  context.beginPath();
  context.roundRect(110, y + 6, 860, height - 12, height / 2);
  context.fill();
  write(context, String(place), at(920), centre + height * 0.13, { font: font(800, 0.36), color });
  drawAvatarCircle(context, picture, visibleName(name), at(840), centre, height * 0.34, color);

  const line = centre + height * 0.12;
  write(context, value, at(160), line, {
    font: font(800, 0.32),
    color: accent,
    align: isRtl ? 'left' : 'right',
  });
  // A long name ends before a long number.
  const left = 160 + context.measureText(value).width + 24;
  // The value must be measured straight after it is written, while its font is still set. At a
  // width of 200 it ends at 384 with the gap, which leaves 396 for the name; a short value leaves
  // more, but the name stops at 460.
  write(context, visibleName(name, id), at(780), line, {
    font: font(700, 0.34),
    color: '#ffffff',
    align: isRtl ? 'right' : 'left',
    width: Math.min(460, 780 - left),
  });
}

/** A round picture in a ring; without a picture, the first letter of the name. */
function drawAvatarCircle(
  context: CanvasRenderingContext2D,
  picture: HTMLImageElement | null,
  name: string,
  x: number,
  y: number,
  radius: number,
  ring: string,
): void {
  // The path is built twice, as filling the initial's ground and drawing its text come in between
  // and the ring needs a circle of its own.
  const circle = () => {
    context.beginPath();
    context.arc(x, y, radius, 0, Math.PI * 2);
  };
  context.save();
  circle();
  context.clip();
  if (picture) {
    context.drawImage(picture, x - radius, y - radius, radius * 2, radius * 2);
  } else {
    const ground = context.createLinearGradient(x - radius, y - radius, x + radius, y + radius);
    ground.addColorStop(0, '#ff3d2e');
    ground.addColorStop(1, '#ff7a3d');
    context.fillStyle = ground;
    context.fillRect(x - radius, y - radius, radius * 2, radius * 2);
    // Centres the letter on the circle; the restore below brings back the alphabetic baseline that
    // the rest of the text counts on.
    context.textBaseline = 'middle';
    const font = `800 ${Math.round(radius)}px`;
    write(context, initialOf(name), x, y + radius * 0.05, { font, color: '#ffffff', direction: 'ltr' });
  }
  context.restore();

  // The ring is drawn after the clip is lifted: within it, the outer half of the line and the glow
  // around it would be cut off.
  context.save();
  circle();
  context.strokeStyle = ring;
  // A tenth of the radius, so 13 pixels at the top of the picture, but at least 3 to remain
  // visible in small rows.
  context.lineWidth = Math.max(3, radius * 0.1);
  context.shadowColor = ring;
  context.shadowBlur = radius * 0.5;
  context.stroke();
  context.restore();
}
