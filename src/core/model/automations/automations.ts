/** The stored shape of the automation rules; what they mean belongs to the automations themselves. */
import type { MediaFx, ScreenCardLook } from './screenLooks';
import type { ActionType } from './steps';
import type { TriggerType } from './triggers';

export const automationAudiences = [
  'all',
  'followers',
  'subscribers',
  'moderators',
  'top_gifter',
  'users',
] as const;
export type AutomationAudience = (typeof automationAudiences)[number];

/** Who may request songs. */
export const audiencesWithTeam = ['all', 'followers', 'subscribers', 'moderators', 'team', 'users'] as const;
export type MusicRole = (typeof audiencesWithTeam)[number];

/** Whose messages are read aloud. */
export const audiencesWithTop = [
  'all',
  'followers',
  'subscribers',
  'moderators',
  'team',
  'top',
  'users',
] as const;
export type TtsRole = (typeof audiencesWithTop)[number];

export interface RuleOverlay {
  avatar: boolean;
  name: boolean;
  gift: boolean;
  delay: number;
  look?: ScreenCardLook;
}

export interface AutomationAction {
  type: ActionType;
  url: string;
  text: string;
  volume: number;
  duration: number;
  keys: string;
  scene: string;
  seconds: number;
  screen: number;
  delay: number;
  method: 'POST' | 'GET';
  points: number;
  fx?: MediaFx;
}

export interface AutomationRule {
  id: string;
  name: string;
  enabled: boolean;
  group: string;
  trigger: TriggerType;
  value: string;
  valueMax: string;
  audience: AutomationAudience;
  users: string;
  /** From other programs. Whose account a name in `users` is, the host keeps by itself, apart from the rules. */
  uids: string;
  minTeamLevel: number;
  cooldown: number;
  userCooldown: number;
  mode: 'all' | 'random';
  perGift: boolean;
  perViewer: boolean;
  once: boolean;
  burst: number;
  overlay: RuleOverlay;
  actions: AutomationAction[];
}
