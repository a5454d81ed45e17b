import type { SnipeRules } from '../games/snipe';
import { flag, whole } from './fields';

/** The fields of rules that give time to answer, with what is usual in a game. */
export const snipeFields = (usual: SnipeRules) => ({
  snipeOn: flag.default(usual.snipeOn),
  snipeWindowSec: whole(5, 120).default(usual.snipeWindowSec),
  snipeAddSec: whole(5, 120).default(usual.snipeAddSec),
  snipeMax: whole(1, 10).default(usual.snipeMax),
});
