/*
 * Turns battle events into the messages a test room sends to its guests. The teller keeps one
 * table of numbers for its whole life, so an id named in one event gets the same number in later
 * ones. Most events go out as typed messages through `room.send`. A card is written byte by byte
 * with `bytesOf` and `varint` and goes out through `room.sendBytes`.
 */
import {
  BattleResultResult,
  BattleSettingsBattleStatus as BattleStatus,
  BattleTaskMessageType,
  type BattleUserArmies,
  LinkMicArmiesTriggerReason,
} from 'tiktok-live-connector';
import type { BattleCard, BattleEvent, SideScore } from '@/core/model/battles/battleEvent';
import { filled, type TestRoom } from './room';

const statuses: Readonly<Record<string, BattleStatus>> = {
  live: BattleStatus.BATTLE_STARTED,
  finished: BattleStatus.BATTLE_FINISHED,
  punish: BattleStatus.BATTLE_PUNISH_STARTED,
  ended: BattleStatus.BATTLE_PUNISH_FINISHED,
};
const results = {
  win: BattleResultResult.WIN,
  lose: BattleResultResult.LOSE,
  draw: BattleResultResult.DRAW,
};
/**
 * The number of the field in which a card's details lie, which is how the message tells one card
 * from another. A card needs an entry here before it can be told, because the lookup below asserts
 * that there is one.
 */
const cardFields: Readonly<Partial<Record<BattleCard, number>>> = { glove: 5, fog: 6, time: 8, potion: 10 };

/**
 * Says in a test room what happens in a battle, in TikTok's own messages. TikTok's ids are numbers, so `ids` says which
 * ones stand for whom; everybody else gets one.
 */
export function battleTeller(
  room: TestRoom,
  ids: Readonly<Record<string, string>>,
): (event: BattleEvent) => void {
  // Battles, anchors, rooms and supporters share this table, so the same id text gives the same
  // number wherever it appears.
  const numbers = new Map(Object.entries(ids));
  const numberOf = (id: string) => {
    // The table grows with each new id, so the size makes the next number: with two ids given, the
    // first unknown one ends in 002, the next in 003. It is counted as a bigint because numbers
    // this large are beyond what a plain number holds exactly.
    if (!numbers.has(id)) numbers.set(id, String(7_100_000_000_000_000_000n + BigInt(numbers.size)));
    return numbers.get(id)!;
  };
  const armyOf = ({ id, score, contributors }: SideScore): BattleUserArmies =>
    filled('BattleUserArmies', {
      anchorIdStr: numberOf(id),
      hostscore: String(score),
      userArmies: contributors.map(supporter =>
        filled('BattleUserArmy', {
          userId: numberOf(supporter.id),
          nickname: supporter.name,
          score: String(supporter.score),
        }),
      ),
    });

  return event => {
    const battleId = numberOf(event.battleId);
    switch (event.kind) {
      case 'battle':
        return room.send('WebcastLinkMicBattle', {
          battleId,
          battleSettings: filled('BattleSetting', {
            battleId,
            status: statuses[event.status],
            endTimeMs: String(event.endsAt),
          }),
          anchorsInfo: event.anchors.map(anchor => ({
            key: numberOf(anchor.id),
            value: filled('BattleUserInfo', {
              user: filled('BattleBaseUserInfo', {
                userId: numberOf(anchor.id),
                nickName: anchor.name,
                roomId: numberOf(anchor.roomId),
              }),
            }),
          })),
          teamMember: (event.teams ?? []).map(ids => filled('TeamUsersInfo', { userId: ids.map(numberOf) })),
          armies: event.sides.map(side => ({ key: numberOf(side.id), value: armyOf(side) })),
          battleResult: Object.fromEntries(
            event.results.map(({ id, result }) => [
              numberOf(id),
              filled('BattleResult', { userId: numberOf(id), result: results[result] }),
            ]),
          ),
        });
      // Carries scores only, keyed by the side's number; the trigger reason alone tells a last
      // count from one on the way.
      case 'armies':
        return room.send('WebcastLinkMicArmies', {
          battleId,
          armies: Object.fromEntries(event.sides.map(side => [numberOf(side.id), armyOf(side)])),
          triggerReason: event.end
            ? LinkMicArmiesTriggerReason.BATTLE_END
            : LinkMicArmiesTriggerReason.SCORE_UPDATE,
        });
      case 'task':
        return room.send('WebcastLinkmicBattleTaskMessage', {
          battleId,
          ...(event.step === 'start'
            ? {
                taskMessageType: BattleTaskMessageType.START,
                start: filled('BattleTaskStart', {
                  config: filled('BattleBonusConfig', {
                    targetConfig: filled('TaskPeriodConfig', { duration: String(event.seconds) }),
                    rewardConfig: filled('RewardPeriodConfig', {
                      duration: String(event.rewardSeconds),
                      rewardMultiple: event.multiple,
                    }),
                  }),
                }),
              }
            : { taskMessageType: BattleTaskMessageType.TASK_SETTLE }),
        });
      case 'card': {
        // The giver stands three levels deep, as text and as it came, without a number from the
        // table. Only a glove adds its multiple and only a time card its extra seconds; other
        // cards leave both fields out.
        const info: Field[] = [
          [4, [[1, [[2, event.by]]]]],
          [5, event.seconds],
          ...(event.card === 'glove' ? [[8, event.multiple] as const] : []),
          ...(event.card === 'time' ? [[9, event.extraSeconds] as const] : []),
        ];
        // The anchor's number has to become a bigint: as a string it would be written as text with
        // a length, and as a plain number it would lose its last digits.
        const use: Field[] = [
          [1, info],
          [2, BigInt(numberOf(event.anchorId))],
        ];
        return room.sendBytes(
          'WebcastLinkMicBattleItemCard',
          bytesOf([
            [2, BigInt(battleId)],
            [cardFields[event.card]!, use],
          ]),
        );
      }
      case 'punishEnd':
        return room.send('WebcastLinkMicBattlePunishFinish', { battleId });
    }
  };
}

/**
 * One field of a protobuf message; a list as its value is a message nested in it.
 */
type Field = readonly [field: number, value: number | bigint | string | readonly Field[]];

function bytesOf(fields: readonly Field[]): Uint8Array {
  return Buffer.concat(
    fields.flatMap(([field, value]) => {
      // The low three bits of a key give the wire type, 0 for a varint. Field 5 with a number
      // therefore starts with 40.
      if (typeof value === 'number' || typeof value === 'bigint') return [varint(field << 3), varint(value)];
      const bytes = typeof value === 'string' ? Buffer.from(value) : bytesOf(value);
      // Wire type 2 needs the length ahead of the content, so a nested message is built completely
      // before its key is written. Field 4 starts with 34.
      return [varint((field << 3) | 2), varint(bytes.length), bytes];
    }),
  );
}

/**
 * Seven bits a byte, lowest first, with the high bit set on all but the last: 300 becomes 172, 2.
 * Zero still gives one byte.
 */
function varint(value: number | bigint): Uint8Array {
  const bytes: number[] = [];
  let rest = BigInt(value);
  for (; rest > 127n; rest >>= 7n) bytes.push(Number(rest & 127n) | 128);
  return Uint8Array.from([...bytes, Number(rest)]);
}
