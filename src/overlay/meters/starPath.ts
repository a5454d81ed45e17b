/** A star with five points, the first one up, as a closed path. */
export function starPath(cx: number, cy: number, radius: number): string {
  const corners = Array.from({ length: 10 }, (_, i) => {
    const angle = ((36 * i - 90) * Math.PI) / 180;
    const r = i % 2 ? 0.45 * radius : radius;
    return `${(cx + r * Math.cos(angle)).toFixed(2)} ${(cy + r * Math.sin(angle)).toFixed(2)}`;
  });
  return `M${corners.join('L')}Z`;
}
