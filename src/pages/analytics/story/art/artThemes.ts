/** The painted backgrounds of the story picture, in the order of their tiles. */

export type ArtGroup = 'girls' | 'boys';

export interface ArtTheme {
  id: string;
  name: string;
  group: ArtGroup;
  /** Rings, rules and the shadow of the message. */
  glow: string;
  /** Titles and figures. */
  accent: string;
  /** Every painter draws from chance of its own, so that a theme is the same picture each time. */
  seed: number;
}

export const storyArtThemes = [
  { id: 'hearts', name: 'לבבות ורודים', group: 'girls', glow: '#ff5fa2', accent: '#ffb3d1', seed: 11 },
  { id: 'butterflies', name: 'פרפרים ונצנצים', group: 'girls', glow: '#c08bff', accent: '#f0d4ff', seed: 23 },
  { id: 'sakura', name: 'פריחת דובדבן', group: 'girls', glow: '#ff8fbf', accent: '#ffd1e4', seed: 89 },
  { id: 'bubbles', name: 'בועות חלומיות', group: 'girls', glow: '#e99bff', accent: '#ffd9f7', seed: 97 },
  { id: 'dreamsky', name: 'שקיעה פסטלית', group: 'girls', glow: '#ff8fb0', accent: '#ffe0ea', seed: 103 },
  { id: 'arcade', name: 'ניאון גיימינג', group: 'boys', glow: '#00e5ff', accent: '#7ff7ff', seed: 37 },
  { id: 'flames', name: 'להבות', group: 'boys', glow: '#ff6a1a', accent: '#ffc266', seed: 51 },
  { id: 'space', name: 'חלל עמוק', group: 'boys', glow: '#5b8cff', accent: '#b8ccff', seed: 73 },
  { id: 'lightning', name: 'סערת ברקים', group: 'boys', glow: '#7f9bff', accent: '#c9d6ff', seed: 131 },
  { id: 'matrix', name: 'קוד דיגיטלי', group: 'boys', glow: '#00ff88', accent: '#9dffcb', seed: 149 },
] as const satisfies readonly ArtTheme[];

export type ArtThemeId = (typeof storyArtThemes)[number]['id'];

export const artGroupCaptions: Readonly<Record<ArtGroup, string>> = { girls: 'רקע רך', boys: 'רקע נועז' };

export const artThemeOf = (id: string): ArtTheme | undefined => storyArtThemes.find(theme => theme.id === id);
