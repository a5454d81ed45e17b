import { sampleViewers } from '@/overlay/reactions';
import { advanceLootRound, grabLootCoin, idleLootRound, type LootRound, startLootRound } from './rules';

/** A round as previews play it, when nobody grabs coins on the stream. */

type Setup = Pick<LootRound, 'coins' | 'command'>;

const durationMs = 30_000;
/** The coins lie on the floor by then. */
const begunMs = 2600;
const firstGrabsMs = 5000;
const grabsFromMs = 1800;
const resultsMs = 3500;

export function firstSampleRound(setup: Setup, now: number): LootRound {
  const begun = startLootRound(idleLootRound, { ...setup, now: now - begunMs, durationMs, seed: 7 });
  return [0.3, 0.7].reduce((round, fraction) => grabNext(round, now - firstGrabsMs, fraction), begun);
}

/** What has happened since the last step: somebody grabs a coin, or another round begins. */
export function goOnWithSample(round: LootRound, setup: Setup, now: number): LootRound {
  const { phase, startedAt, doneAt } = round;
  if (phase === 'idle' || (phase === 'done' && now - doneAt > resultsMs)) {
    const seed = Math.floor(Math.random() * 1_000_000_000);
    return startLootRound({ ...round, phase: 'idle' }, { ...setup, now, durationMs, seed });
  }
  const isGrabbed = phase === 'drop' && now - startedAt > grabsFromMs;
  return advanceLootRound(isGrabbed ? grabNext(round, now, Math.random()) : round, now);
}

function grabNext(round: LootRound, at: number, fraction: number): LootRound {
  const count = round.grabs.length;
  const { name, avatar } = sampleViewers[count % sampleViewers.length]!;
  return grabLootCoin(round, { id: `sample-${count}`, name, avatar }, at, 1, fraction);
}
