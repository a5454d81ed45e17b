/** Which gifts the hint shows, and what it says that they do. */

export interface Hint {
  /** By the name that TikTok gives it. */
  gift: string;
  image: string;
  /** 0 where the worth isn't known. */
  coins: number;
  /** What the gift does; may be empty. */
  what: string;
}

const mostHints = 12;

/** The streamer's own list: a line a gift, `Rose = a dance`. */
export function hintList(text: string): Pick<Hint, 'gift' | 'what'>[] {
  return text
    .split(/[\r\n|]/)
    .map(line => line.trim())
    .filter(line => line !== '')
    .slice(0, mostHints)
    .map(line => {
      const [gift = '', ...what] = line.split('=');
      return { gift: gift.trim(), what: what.join('=').trim() };
    })
    .filter(({ gift }) => gift !== '');
}
