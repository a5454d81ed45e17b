import { peekClipInfo } from '@/core/media/clips/clipInfo';

/** For a sound whose length isn't known: long enough to be seen. */
const usualSeconds = 2.5;

/** How long a sound is shown as playing. */
export const padSeconds = (url: string): number => peekClipInfo(url)?.duration || usualSeconds;
