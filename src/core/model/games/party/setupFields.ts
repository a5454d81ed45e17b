/** Fields that the setups of several party games have. The forms of the games page keep to the same limits. */
import { z } from 'zod';
import { whole } from '../../schemas/fields';

/** Blanks around it don't count. */
export const trimmed = (most: number, least = 0) => z.string().trim().min(least).max(most);

export const chatCommandSchema = trimmed(30, 1);

/** Empty for any gift, or for none. */
export const giftName = trimmed(60).default('');

/** On this computer, or from the web as long as nobody can read along. */
export const pictureAddress = z
  .string()
  .max(500)
  .regex(/^(https:\/\/.*|\/[^/\\].*)?$/i, 'image')
  .default('');

/** Points that the game gives away. */
export const reward = whole(0, 100_000).default(0);
/** Viewers see the stream late: what they write so many seconds after the end still counts. */
export const lateSeconds = whole(0, 15).default(3);
