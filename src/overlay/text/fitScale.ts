import { lineWidth } from './lineWidth';

const letters = { fontFamily: 'Rubik', fontWeight: 800 };

/**
 * How much smaller a line is written that is wider than its place. `limit` is how many figures have room there: it is
 * measured, so letters count as wide as they are.
 */
export function fitScale(text: string, limit: number, floor = 0.35): number {
  const figures = lineWidth(text, letters) / lineWidth('0', letters);
  return limit <= 0 || figures <= limit ? 1 : Math.max(floor, limit / figures);
}
