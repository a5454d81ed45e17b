const sixDigits = /^#?([0-9a-f]{6})$/i;
const fallback = 'ff3d2e';

/** The colour mixed toward white (above 0) or black (below 0) by this share, for the light and shade of a drawing. */
export function shadeColor(color: string, amount: number): string {
  const digits = sixDigits.exec(color.trim())?.[1] ?? fallback;
  const aim = amount >= 0 ? 255 : 0;
  const share = Math.min(1, Math.abs(amount));
  const channels = digits.match(/../g)!.map(pair => {
    const channel = Number.parseInt(pair, 16);
    return Math.round(channel + (aim - channel) * share)
      .toString(16)
      .padStart(2, '0');
  });
  return `#${channels.join('')}`;
}
