import type { ComponentType } from 'react';
import type { GameSectionProps } from '@/core/games/gameSection';
import { gameNames, inGameOrder, isGame } from '@/core/model/games/gameNames';
import { isKindReady } from '@/core/model/widgets/widgetRegistry';

type Section = ComponentType<GameSectionProps>;

const files = import.meta.glob<Section>('/src/games/*/section.tsx', { import: 'default', eager: true });
const byKind = new Map(Object.entries(files).map(([path, section]) => [path.split('/').at(-2)!, section]));

/** The games' cards as they stand on the page, with their element ids where these are known. */
export const gameSections = inGameOrder(byKind.keys())
  .filter(isKindReady)
  .map(kind => ({ kind, card: isGame(kind) ? gameNames[kind].card : null, Section: byKind.get(kind)! }));
