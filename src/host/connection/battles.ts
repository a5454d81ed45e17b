import {
  type BaseProtoMessage,
  LinkMicBattleBattleAction as BattleAction,
  BattleResultResult,
  type BattleSetting,
  BattleSettingsBattleStatus as BattleStatus,
  BattleTaskMessageType,
  BattleTaskSettleResult,
  type BattleUserArmies,
  type CommonMessageData,
  LinkMicArmiesTriggerReason,
  type WebcastLinkMicBattle,
  type WebcastLinkmicBattleTaskMessage,
} from 'tiktok-live-connector';
import type { BattleCard, BattleEvent, SideScore } from '@/core/model/battles/battleEvent';
import { visibleName } from '@/core/model/viewers/username';
import type { Clock } from '../contract';
import { pictureOf } from './pictureOf';
import { WireMessage } from './wireMessage';

export const battleTypes = [
  'WebcastLinkMicBattle',
  'WebcastLinkMicArmies',
  'WebcastLinkMicBattlePunishFinish',
  'WebcastLinkmicBattleTaskMessage',
] as const;

/** The library has no description of the messages about cards. */
export const isUndescribed = (method: string): boolean => /BattleItemCard/i.test(method);

/** Reads what one room tells of its battles; null for what says nothing new about one. */
export function battleReader(clock: Clock): (message: BaseProtoMessage) => BattleEvent | null {
  /**
   * By how much this computer's steady clock is ahead of TikTok's: the other one may be set in the middle of a battle.
   * Messages that were long on their way seem to say more.
   */
  let ahead = Number.POSITIVE_INFINITY;

  function endOf({ endTimeMs, startTimeMs, duration, extraDurationSecond }: BattleSetting): number {
    const planned = 1000 * (duration + Number(extraDurationSecond));
    const end = Number(endTimeMs) || (Number(startTimeMs) && Number(startTimeMs) + planned);
    return end && end + (Number.isFinite(ahead) ? ahead + clock.now() - clock.steady() : 0);
  }

  function noteClock(common: CommonMessageData | undefined): void {
    const toldAt = Number(common?.createTime);
    // Some messages say nothing here, or the seconds.
    if (toldAt > 1e12) ahead = Math.min(ahead, clock.steady() - toldAt);
  }

  return ({ method, decodedData, payload }) => {
    const at = clock.now();
    if (!decodedData) return isUndescribed(method) ? readCard(new WireMessage(payload), at) : null;
    const { type, data } = decodedData;
    switch (type) {
      case 'WebcastLinkMicBattle': {
        noteClock(data.common);
        const status = statusOf(data);
        if (!status) return null;
        return {
          kind: 'battle',
          at,
          battleId: battleIdOf(data),
          status,
          endsAt: data.battleSettings ? endOf(data.battleSettings) : 0,
          anchors: data.anchorsInfo.flatMap(({ key, value }) => {
            const user = value?.user;
            const id = user ? idOf(user.userId, key) : '';
            if (!user || !id) return [];
            const name = visibleName(user.nickName, user.displayId);
            return [{ id, name, avatar: pictureOf(user.avatarThumb), roomId: user.roomId }];
          }),
          teams: data.teamMember.map(({ userId }) => userId),
          sides: [
            ...data.armies.flatMap(({ key, value }) => (value ? sideOf(key, value) : [])),
            ...Object.entries(data.battleResult).map(([key, { userId, score }]) => ({
              id: idOf(userId, key),
              score: Number(score),
              contributors: [],
            })),
          ],
          // While it goes on, everybody is said to have won.
          results:
            status === 'live'
              ? []
              : Object.entries(data.battleResult).flatMap(([key, { userId, result }]) =>
                  resultNames[result] ? [{ id: idOf(userId, key), result: resultNames[result] }] : [],
                ),
        };
      }
      case 'WebcastLinkMicArmies':
        return {
          kind: 'armies',
          at,
          battleId: battleIdOf(data),
          // Whoever comes in during a battle hears of its teams only here.
          teams: data.teamArmies.map(({ teamUser }) =>
            teamUser.map(({ userIdStr, userId }) => idOf(userIdStr, userId)),
          ),
          sides: Object.entries(data.armies).map(([key, army]) => sideOf(key, army)),
          end: data.triggerReason === LinkMicArmiesTriggerReason.BATTLE_END,
        };
      case 'WebcastLinkmicBattleTaskMessage':
        return readTask(data, at);
      case 'WebcastLinkMicBattlePunishFinish':
        return { kind: 'punishEnd', at, battleId: battleIdOf(data) };
      default:
        return null;
    }
  };
}

/** TikTok writes a missing number as "0". */
const idOf = (...ids: string[]): string => ids.find(id => id && id !== '0') ?? '';

const battleIdOf = (data: { battleId: string; battleSettings?: BattleSetting }): string =>
  idOf(data.battleId, data.battleSettings?.battleId ?? '');

const resultNames: Partial<Record<BattleResultResult, 'win' | 'lose' | 'draw'>> = {
  [BattleResultResult.WIN]: 'win',
  [BattleResultResult.LOSE]: 'lose',
  [BattleResultResult.DRAW]: 'draw',
};

/** Null for what comes before a battle: somebody is invited, or says no. */
function statusOf({ battleSettings, action }: WebcastLinkMicBattle): string | null {
  switch (battleSettings?.status) {
    case BattleStatus.BATTLE_FINISHED:
      return 'finished';
    case BattleStatus.BATTLE_PUNISH_STARTED:
      return 'punish';
    case BattleStatus.BATTLE_PUNISH_FINISHED:
      return 'ended';
  }
  if (action === BattleAction.FINISH || action === BattleAction.LINK_MIC_BATTLE_BATTLE_ACTION_CUT_SHORT)
    return 'finished';
  const isOn = battleSettings?.status === BattleStatus.BATTLE_STARTED || action === BattleAction.OPEN;
  return isOn ? 'live' : null;
}

const sideOf = (key: string, { anchorIdStr, hostscore, userArmies }: BattleUserArmies): SideScore => ({
  id: idOf(anchorIdStr, key),
  score: Number(hostscore),
  contributors: userArmies.map(({ userIdStr, userId, nickname, avatarThumb, score }) => ({
    id: idOf(userIdStr, userId),
    name: visibleName(nickname),
    avatar: pictureOf(avatarThumb),
    score: Number(score),
  })),
});

function readTask(
  { battleId, taskMessageType, start, taskSettle }: WebcastLinkmicBattleTaskMessage,
  at: number,
): BattleEvent | null {
  const task = {
    kind: 'task',
    at,
    battleId: idOf(battleId),
    seconds: 0,
    multiple: 0,
    rewardSeconds: 0,
  } as const;
  if (taskMessageType === BattleTaskMessageType.START && start?.config) {
    const { targetConfig, rewardConfig } = start.config;
    return {
      ...task,
      step: 'start',
      seconds: Number(targetConfig?.duration ?? 0),
      multiple: rewardConfig?.rewardMultiple ?? 0,
      rewardSeconds: Number(rewardConfig?.duration ?? 0),
    };
  }
  if (taskMessageType !== BattleTaskMessageType.TASK_SETTLE) return null;
  return { ...task, step: taskSettle?.result === BattleTaskSettleResult.FAILED ? 'lost' : 'won' };
}

/** Where a played card stands in its message, and in it what differs from card to card. */
const cards: readonly {
  field: number;
  card: BattleCard;
  /** Whom it is for. */
  to: number;
  multiple?: number;
  extraSeconds?: number;
  /** What all cards have stands in a message of its own. */
  nested?: true;
}[] = [
  { field: 5, card: 'glove', to: 12, multiple: 8 },
  { field: 6, card: 'fog', to: 12 },
  { field: 8, card: 'time', to: 8, extraSeconds: 9 },
  { field: 9, card: 'effect', to: 8 },
  { field: 10, card: 'potion', to: 8 },
  { field: 11, card: 'wave', to: 8 },
  { field: 13, card: 'top', to: 8, nested: true },
  { field: 14, card: 'top', to: 8, nested: true },
  { field: 15, card: 'glove', to: 8, multiple: 3, nested: true },
];

/** A message about cards. Others of its kind say that somebody has won a card, which changes nothing yet. */
function readCard(message: WireMessage, at: number): BattleEvent | null {
  const played = cards.find(({ field }) => message.has(field));
  if (!played) return null;
  const use = message.message(played.field);
  const info = use.message(1);
  const common = played.nested ? info.message(1) : info;
  const sender = common.message(4).message(1);
  const anchorId = use.id(2) || common.id(played.to);
  if (!anchorId) return null;
  return {
    kind: 'card',
    at,
    battleId: message.id(2),
    card: played.card,
    anchorId,
    seconds: common.number(5),
    multiple: played.multiple ? info.number(played.multiple) : 0,
    extraSeconds: played.extraSeconds ? info.number(played.extraSeconds) : 0,
    by: visibleName(sender.text(2), sender.text(4)),
  };
}
