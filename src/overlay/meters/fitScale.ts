/** How much smaller a text is written that is longer than its place is made for. */
export function fitScale(text: string, limit: number, floor = 0.35): number {
  const { length } = Array.from(text);
  return limit <= 0 || length <= limit ? 1 : Math.max(floor, limit / length);
}
