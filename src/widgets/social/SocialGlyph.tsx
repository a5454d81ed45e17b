/*
 * Draws the sign of an account as a path, found by the item's key, in a 24 by 24 box. Keys without
 * a path, such as 'x' or the 'line1' of an older list, get a letter instead.
 */
import { initialOf } from '@/core/model/text/format';
import type { SocialItem } from './rules';

const drawings: Readonly<Record<string, string>> = {
  tiktok: 'M14 3v11.5a3.8 3.8 0 1 1-3.8-3.8M14 3c.4 3 2.5 5 5.5 5.2',
  instagram:
    'M8 3h8a5 5 0 0 1 5 5v8a5 5 0 0 1-5 5H8a5 5 0 0 1-5-5V8a5 5 0 0 1 5-5zM12 8a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM17 7h.01',
  youtube: 'M6 5h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V8a3 3 0 0 1 3-3zM10 9l5 3-5 3z',
  twitch: 'M6 5h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V8a3 3 0 0 1 3-3zM10 9l5 3-5 3z',
  telegram: 'M3 11.5 21 4l-3.5 16-6-4.5L21 4 8.5 13.5zM8.5 13.5V20l3-4.5',
  website: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM3 12h18M12 3c3 3 4 6 4 9s-1 6-4 9c-3-3-4-6-4-9s1-6 4-9z',
};

/** The sign of a network, or the first letter where there is none. */
export function SocialGlyph({ item: { key, label, account } }: { item: SocialItem }) {
  // Can be undefined in spite of the type. The letter then comes from the label, else from the
  // account; '@' remains for a list entry such as ':', where both are empty.
  const drawing = drawings[key];
  return (
    <svg className="so-glyph" viewBox="0 0 24 24" aria-hidden="true">
      {drawing ? (
        <path d={drawing} />
      ) : (
        <text x="12" y="12" dy="0.35em">
          {initialOf(label || account || '@')}
        </text>
      )}
    </svg>
  );
}
