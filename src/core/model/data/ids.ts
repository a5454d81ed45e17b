/**
 * `w` widget, `p` profile, `v` VIP entry, `a` automation rule, `d` donation rule, `s` song, `l` playlist, `pg` and `db`
 * pages and buttons of the deck.
 */
export type IdPrefix = 'w' | 'p' | 'v' | 'a' | 'd' | 's' | 'l' | 'pg' | 'db';

const randomDigit = () => Math.floor(Math.random() * 36).toString(36);

export function newId(prefix: IdPrefix): string {
  return `${prefix}_${Date.now().toString(36)}${Array.from({ length: 5 }, randomDigit).join('')}`;
}
