/*
 * Plays out a battle of 70 seconds in advance and gives it back as a list of events sorted by
 * time. A loop hands gifts to two running sides and records the standing after each one; the
 * cards, the challenge, the result and the punishment are added afterwards from fixed times. The
 * chances come from one seeded source, so the numbers depend on the order in which it is drawn
 * from. The mode changes only the rival's score that is told during the fog, not what is given.
 */
import { seededRandom } from '../games/chance';
import { translate } from '../text/translate';
import type { BattleEvent, BattleSupporter, SideScore } from './battleEvent';

/** Whether TikTok goes on sending the score that a fog hides. */
export type FogMode = 'withheld' | 'sent';

/**
 * Whoever plays the script has to name this room and broadcaster as its own, or our side isn't
 * recognised.
 */
export const demoOwn = { roomId: 'demo-room', anchorId: 'demo-ours' } as const;

const battleId = 'demo-battle';
const rivalId = 'demo-rival';
const lengthMs = 70_000;
/**
 * The last gift falls at 800 + 62 × 1100 = 69,000, so the gifts are over before the battle
 * finishes at 70,000.
 */
const steps = { first: 800, every: 1100, before: 69_600 } as const;
/**
 * Repeated values make small gifts likelier: 1 stands here six times out of fifteen, 299 once.
 */
const giftValues = [1, 1, 5, 10, 1, 30, 99, 1, 5, 199, 1, 10, 299, 1, 5];
/** Translated where they are used. */
const supporterNames = {
  [demoOwn.anchorId]: ['נועה', 'איתי', 'דנה', 'עומר', 'שירה'],
  [rivalId]: ['Leo', 'Mia', 'Sam', 'Ava', 'Noah'],
} as const;
/**
 * The hiding ends with the card, at 22,000 + 20 × 1000 = 42,000; whoever changes one has to change
 * the other.
 */
const fog = { at: 22_000, seconds: 20, hides: [22_300, 42_000] } as const;
const glove = { at: 30_000, seconds: 15, multiple: 5, chance: 0.3 } as const;
/**
 * The reward would last until 72,000, past the end, so it covers the rest of the battle.
 */
const challenge = { at: 40_000, seconds: 12, wonAt: 52_000, multiple: 2, rewardSeconds: 20 } as const;
const punish = { at: lengthMs + 3000, endsAt: 88_000 } as const;

/**
 * The end is excluded: a gift at 42,000 would no longer be hidden.
 */
const isWithin = (ms: number, from: number, to: number): boolean => from <= ms && ms < to;

/** A whole battle as the room would tell it, the same each time: with fog, a glove, a challenge that is won, and an end. */
export function battleDemoScript(start: number, mode: FogMode): BattleEvent[] {
  const random = seededRandom(7);
  const pick = (count: number) => Math.floor(random() * count);
  const ours = demoSide(demoOwn.anchorId);
  const rival = demoSide(rivalId);
  // The spread comes first in each battle event, so the fields after it replace these empty lists.
  const event = { battleId, endsAt: start + lengthMs, anchors: [], sides: [], results: [] };
  const card = { kind: 'card', battleId, multiple: 0, extraSeconds: 0 } as const;
  const events: BattleEvent[] = [
    {
      ...event,
      kind: 'battle',
      at: start,
      status: 'live',
      anchors: [
        { id: demoOwn.anchorId, name: translate('הצד שלך'), avatar: '', roomId: demoOwn.roomId },
        { id: rivalId, name: translate('היריב'), avatar: '', roomId: 'demo-rival-room' },
      ],
    },
  ];

  /** What TikTok has told of the rival. */
  let told = 0;
  for (let ms: number = steps.first; ms < steps.before; ms += steps.every) {
    const isHidden = isWithin(ms, ...fog.hides);
    // The rival gets more of the gifts in the fog, so the real score moves clearly away from the
    // one that was told.
    const isRivals = random() < (isHidden ? 0.7 : 0.45);
    const supporter = pick(5);
    let value = giftValues[pick(giftValues.length)]!;
    // Whoever draws at any other moment, too, gets another battle.
    if (!isRivals && isWithin(ms, glove.at, glove.at + glove.seconds * 1000) && random() < glove.chance)
      value *= glove.multiple;
    const rewardEndsAt = challenge.wonAt + challenge.rewardSeconds * 1000;
    if (!isRivals && isWithin(ms, challenge.wonAt, rewardEndsAt)) value *= challenge.multiple;
    (isRivals ? rival : ours).give(supporter, value);
    // When withheld, the score stays at the last one from before the fog, while the supporters'
    // sums below go on growing. That difference is what an estimate is made from.
    if (!isHidden || mode === 'sent') told = rival.score();
    const sides = [ours.told(), { ...rival.told(), score: told }];
    events.push({ kind: 'armies', at: start + ms, battleId, sides, end: false });
  }

  const difference = ours.score() - rival.score();
  // Called with the difference for us and its negative for the rival, so the two results mirror
  // each other, and 0 is a draw for both.
  const resultOf = (lead: number) => (lead > 0 ? 'win' : lead < 0 ? 'lose' : 'draw');
  events.push(
    {
      ...card,
      card: 'fog',
      at: start + fog.at,
      anchorId: rivalId,
      seconds: fog.seconds,
      by: supporterNames[rivalId][0],
    },
    {
      ...card,
      card: 'glove',
      at: start + glove.at,
      anchorId: demoOwn.anchorId,
      seconds: glove.seconds,
      multiple: glove.multiple,
      by: translate(supporterNames[demoOwn.anchorId][0]),
    },
    {
      kind: 'task',
      at: start + challenge.at,
      battleId,
      step: 'start',
      seconds: challenge.seconds,
      multiple: challenge.multiple,
      rewardSeconds: challenge.rewardSeconds,
    },
    {
      kind: 'task',
      at: start + challenge.wonAt,
      battleId,
      step: 'won',
      seconds: 0,
      multiple: 0,
      rewardSeconds: 0,
    },
    {
      ...event,
      kind: 'battle',
      at: start + lengthMs,
      status: 'finished',
      sides: [ours.told(), rival.told()],
      results: [
        { id: demoOwn.anchorId, result: resultOf(difference) },
        { id: rivalId, result: resultOf(-difference) },
      ],
    },
    { ...event, kind: 'battle', at: start + punish.at, status: 'punish' },
    { kind: 'punishEnd', at: start + punish.endsAt, battleId },
  );
  // The cards and tasks were pushed after the gifts, though they happen among them; a fog must
  // come before the scores it hides.
  return events.sort((a, b) => a.at - b.at);
}

function demoSide(id: keyof typeof supporterNames) {
  /** In the order in which they first gave something. */
  const given = new Map<number, number>();
  const score = () => [...given.values()].reduce((sum, value) => sum + value, 0);
  return {
    score,
    // A Map keeps a key's place when its value changes, so supporters stay in the order of their
    // first gift.
    give: (supporter: number, value: number) => given.set(supporter, (given.get(supporter) ?? 0) + value),
    // Builds new objects on each call, so events already recorded keep the sums of their own
    // moment.
    told: (): SideScore => ({
      id,
      score: score(),
      contributors: [...given].map(
        ([index, value]): BattleSupporter => ({
          id: `${id}-${index}`,
          name: translate(supporterNames[id][index]!),
          avatar: '',
          score: value,
        }),
      ),
    }),
  };
}
