/*
 * Exports the shared like meter, set up for `likeBalloon` with `balloon-reset`.
 */
import { likeMeter } from '@/core/model/goals/likeMeter';

export default likeMeter('likeBalloon', 'balloon-reset');
