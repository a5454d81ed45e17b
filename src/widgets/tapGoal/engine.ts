/*
 * Makes the tapGoal like meter, tied to the same 'tap-reset' name that the panel's reset control
 * uses.
 */
import { likeMeter } from '@/core/model/goals/likeMeter';

export default likeMeter('tapGoal', 'tap-reset');
