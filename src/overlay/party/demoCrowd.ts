import type { GameViewer } from '@/core/model/games/gameViewer';
import { demoViewers } from './demoViewers';

const others = ['Roni', 'Gal', 'Shir', 'Ben', 'Eden', 'Amit'];

/** The players of sample rounds that take many. */
const demoCrowd: readonly GameViewer[] = [
  ...demoViewers,
  ...others.map(name => ({ id: name.toLowerCase(), name, avatar: '' })),
];

/** They come again from the fifteenth on. */
export const demoPlayer = (index: number): GameViewer => demoCrowd[index % demoCrowd.length]!;
