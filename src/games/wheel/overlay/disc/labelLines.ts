const mostLines = 3;

/**
 * The words of a label on up to three lines, so that the longest line is as short as it can be. Around a ring there is
 * little room to the sides, but some above and below.
 */
export function labelLines(label: string): string[] {
  const words = label.split(' ');
  const longestOf = (lines: readonly string[]) => Math.max(...lines.map(line => [...line].length));
  const split = (from: number, count: number): string[] => {
    if (count === 1 || from === words.length - 1) return [words.slice(from).join(' ')];
    const ways = words
      .slice(from + 1)
      .map((_, index) => [
        words.slice(from, from + index + 1).join(' '),
        ...split(from + index + 1, count - 1),
      ]);
    return ways.reduce((best, way) => (longestOf(way) < longestOf(best) ? way : best));
  };
  return split(0, mostLines);
}
