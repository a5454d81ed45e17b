import { z } from 'zod';
import { type GameViewer, realPlayer } from './gameViewer';

/** In whose name an operation is carried out, as an automation hands them over. */
export const viewerSchema = z
  .object({ id: z.string(), uid: z.string().optional(), name: z.string(), avatar: z.string().default('') })
  .transform(({ uid, ...viewer }): GameViewer => (uid ? realPlayer(viewer) : viewer));
