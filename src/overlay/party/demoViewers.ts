import type { GameViewer } from '@/core/model/games/gameViewer';

const names = ['Noa', 'Itay', 'Dana', 'Omer', 'Lior', 'Maya', 'Yoni', 'Tal'];

/** The players of the sample rounds. */
export const demoViewers: readonly GameViewer[] = names.map(name => ({
  id: name.toLowerCase(),
  name,
  avatar: '',
}));

/** They come again from the ninth on. */
export const demoViewer = (index: number): GameViewer =>
  demoViewers[index % demoViewers.length] ?? { id: 'x', name: 'X', avatar: '' };
