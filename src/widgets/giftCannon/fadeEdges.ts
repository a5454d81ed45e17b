/** How much of the light is taken away, from the edge of the canvas inwards. */
const fading = [1, 0.75, 0.4, 0.12, 0];

/** Lets light that reaches beyond the canvas end softly, in a strip along its sides, and not in a straight line. */
export function fadeEdges(
  context: CanvasRenderingContext2D,
  { w, h }: { w: number; h: number },
  strip: number,
): void {
  context.save();
  context.globalCompositeOperation = 'destination-out';
  const sides = [
    [0, 0, strip, 0],
    [w, 0, w - strip, 0],
    [0, 0, 0, strip],
    [0, h, 0, h - strip],
  ] as const;
  for (const [fromX, fromY, toX, toY] of sides) {
    const gradient = context.createLinearGradient(fromX, fromY, toX, toY);
    for (const [index, alpha] of fading.entries())
      gradient.addColorStop(index / (fading.length - 1), `rgba(0, 0, 0, ${alpha})`);
    context.fillStyle = gradient;
    context.fillRect(fromX, fromY, toX - fromX || w, toY - fromY || h);
  }
  context.restore();
}
