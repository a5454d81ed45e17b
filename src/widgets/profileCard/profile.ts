import type { StatsRecord } from '@/core/model/live/stats';

/** The streamer as the card shows them, with the figures of this stream. */
export interface Profile {
  name: string;
  /** Without the sign in front; empty where it isn't known. */
  handle: string;
  avatar: string;
  followers: number;
  likes: number;
  viewers: number;
  /** Who has come in this stream. */
  follows: number;
  /** As TikTok tells it, and not a sample. */
  real: boolean;
}

/** For editors, before TikTok has told who the streamer is. */
const sampleProfile: Profile = {
  name: 'TAVRO',
  handle: 'tavro.live',
  avatar: '',
  followers: 42_350,
  likes: 18_400,
  viewers: 312,
  follows: 128,
  real: false,
};

export function profileOf(
  { streamer, likes, viewers, follows }: StatsRecord,
  preview: boolean,
): Profile | null {
  if (!streamer) return preview ? sampleProfile : null;
  const { name, handle, avatar, followers } = streamer;
  return {
    name,
    handle: handle.replace(/^@/, ''),
    avatar,
    followers: followers || 0,
    likes,
    viewers,
    follows,
    real: true,
  };
}

export const profileAddress = ({ handle }: Profile): string | null =>
  handle ? `https://www.tiktok.com/@${handle}` : null;
