/*
 * Keeps the streamer's choices for the story picture in the browser's storage and hands them to
 * React. Stored text is parsed as a record and checked field by field, so a bad value costs only
 * its own field. The hook reads the storage once, and each edit merges a partial change and writes
 * the whole settings back.
 */
import { useState } from 'react';
import { browserStore } from '@/core/browser/storage';
import { isRecord, parseRecord } from '@/core/model/data/parseRecord';
import { choiceOr, colorOr, stringOr } from '@/core/model/text/format';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { isStoryTheme, storyHues } from './storyThemes';

/** How many rows a ranking has; 0 leaves it out. */
const rowCounts = [0, 3, 5, 10] as const;
export type RowCount = (typeof rowCounts)[number];

/** What the streamer chose for the picture; this browser keeps it. */
export interface StorySettings {
  theme: string;
  color: string;
  name: string;
  /** A data address, or empty for the picture from TikTok. */
  photo: string;
  message: string;
  gifters: RowCount;
  likers: RowCount;
  sharers: RowCount;
  viewers: boolean;
  likes: boolean;
  /** In degrees, for each theme that was turned. */
  hues: Record<string, number>;
}

export const longestStoryName = 40;
export const longestStoryMessage = 120;
export const defaultStoryMessage = () => translate('תודה ענקית על התמיכה!');

const storageKey = 'tavro-desk.story';

export function readStorySettings(text: string | null): StorySettings {
  const stored = parseRecord(text ?? '') ?? {};
  const theme = stringOr(stored.theme, '');
  const photo = stringOr(stored.photo, '');
  // Of these, only the angles listed in `storyHues` are kept: 90 stays, 91 goes. The theme names
  // are not checked.
  const hues = isRecord(stored.hues) ? stored.hues : {};
  // A count that is not offered becomes 3, so 4 reads as 3, while 0 stays 0.
  const rows = (value: unknown) => choiceOr<RowCount>(value, rowCounts, 3);
  return {
    theme: isStoryTheme(theme) ? theme : 'classic',
    color: colorOr(stored.color, '#ff3d2e'),
    name: cutText(stringOr(stored.name, ''), longestStoryName),
    photo: photo.startsWith('data:image/') ? photo : '',
    message: cutText(stringOr(stored.message, defaultStoryMessage()), longestStoryMessage),
    gifters: rows(stored.gifters),
    likers: rows(stored.likers),
    sharers: rows(stored.sharers),
    viewers: stored.viewers !== false,
    likes: stored.likes !== false,
    hues: Object.fromEntries(
      Object.entries(hues).filter((entry): entry is [string, number] =>
        storyHues.some(hue => hue === entry[1]),
      ),
    ),
  };
}

export type EditStory = (change: Partial<StorySettings>) => void;

export function useStorySettings(): [StorySettings, EditStory] {
  const [settings, setSettings] = useState(() => readStorySettings(browserStore.read(storageKey)));
  const edit: EditStory = change =>
    setSettings(before => {
      // Merging into `before`, not into the settings of the last render, keeps both of two edits
      // made in a row.
      const next = { ...before, ...change };
      browserStore.writeJson(storageKey, next);
      return next;
    });
  return [settings, edit];
}
