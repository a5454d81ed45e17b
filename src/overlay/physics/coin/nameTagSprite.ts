import { firstStrongDirection } from '@/core/model/text/textDirection';
import {
  drawWithGlow,
  makeCanvas,
  makeSprite,
  type ReactionGlow,
  rgbaOf,
  roundRectPath,
  type Sprite,
  type SpriteParts,
} from '@/overlay/reactions';

interface NameTag {
  text: string;
  /** How high its letters are. */
  fontSize: number;
  /** That of the scene's size. */
  ratio: number;
  /** Of its edge and its glow. */
  color: string;
  glow: ReactionGlow;
}

/** How long a name is before it is written smaller. */
const mostLetterHeights = 14;

let ruler: CanvasRenderingContext2D | null = null;

/** A short text on a dark pill, readable over any video. `letters` is that of the sprite's parts. */
export function nameTagSprite(
  { text, fontSize, ratio, color, glow }: NameTag,
  letters: SpriteParts['letters'],
): Sprite | null {
  const fontOf = (size: number) => `800 ${size}px Rubik, Arial, sans-serif, emoji`;
  const font = fontOf(fontSize);
  letters(font, text);
  ruler ??= makeCanvas(1, 1).context;
  if (!ruler) return null;
  ruler.font = font;
  const longest = mostLetterHeights * fontSize;
  const needed = ruler.measureText(text).width;
  const width = Math.min(longest, needed) + 1.4 * fontSize;
  const height = 1.7 * fontSize;
  const margin = 0.9 * fontSize;
  return makeSprite(width + 2 * margin, height + 2 * margin, ratio, context => {
    roundRectPath(context, margin, margin, width, height, height / 2);
    context.fillStyle = 'rgba(10, 8, 18, 0.78)';
    context.fill();
    context.strokeStyle = rgbaOf(color, 0.85);
    context.lineWidth = Math.max(1, 0.1 * fontSize);
    context.stroke();

    // Smaller letters are easier to read than narrow ones.
    context.font = fontOf(fontSize * Math.min(1, longest / needed));
    context.direction = firstStrongDirection(text);
    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.fillStyle = '#ffffff';
    drawWithGlow(context, glow.text ? glow.layers : [], height * ratio, color, () =>
      context.fillText(text, margin + width / 2, margin + height / 2 + 0.04 * fontSize, width - fontSize),
    );
  });
}
