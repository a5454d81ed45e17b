/*
 * Describes the record that holds a streamer's whole setup, and the smaller records in it. Almost
 * all of it is types; what remains at run time are the lists of section names, look styles and
 * timer triggers, and the lookup of the active profile. The unions for those names are derived
 * from the lists, so a new entry widens list and type together. Chat reading takes its rules from
 * the `tts` section.
 */
import type { AutomationAction, AutomationRule, MusicRole, TtsRole } from '../automations/automations';
import type { ScreenCardLook } from '../automations/screenLooks';
import type { GiftChallengeList } from '../challenges/giftChallenges';
import type { DeckConfig } from '../deck/deck';
import type { WidgetRecord } from '../widgets/widget';

/** Everything the streamer sets up. The host stores it and sends it whole to every page. */
export interface AppData {
  version: number;
  /**
   * May name a profile that no longer exists; the lookup then falls back to the first one.
   */
  activeProfileId: string;
  /**
   * The order matters, since the first profile is the fallback. With an empty list there is no
   * active profile at all.
   */
  profiles: Profile[];
  vips: VipEntry[];
  settings: AppSettings;
  automationsEnabled: boolean;
  soundsEnabled: boolean;
  lookStyles: LookStyle[];
  automations: AutomationRule[];
  tts: TtsSettings;
  wheel: WheelConfig;
  timer: TimerConfig;
  obs: ObsConfig;
  eventApi: EventApiConfig;
  audioOutput: 'app' | 'overlay';
  points: PointsConfig;
  teams: TeamsConfig;
  auction: { durationSec: number };
  giveaway: { keyword: string; winners: number };
  giftBattle: GiftBattleConfig;
  coinChallenge: CoinChallengeConfig;
  music: MusicConfig;
  links: WidgetRecord[];
  ranking: { likesDecay: number };
  groupColors: Record<string, string>;
  donations: DonationsConfig;
  giftChallenges: GiftChallengeList;
  deck: DeckConfig;
}

/** The sections that the pages save whole under `/api/config/<section>`. */
export const configSections = [
  'auction',
  'audioOutput',
  'automations',
  'automationsEnabled',
  'coinChallenge',
  'deck',
  'donations',
  'eventApi',
  'giftBattle',
  'giftChallenges',
  'giveaway',
  'groupColors',
  'links',
  'lookStyles',
  'music',
  'obs',
  'points',
  'ranking',
  'soundsEnabled',
  'teams',
  'timer',
  'tts',
  'wheel',
] as const satisfies readonly (keyof AppData)[];

/**
 * The compiler rejects a listed name that AppData lacks, but doesn't notice a new AppData key that
 * isn't listed. `version`, `activeProfileId`, `profiles`, `vips` and `settings` are not among
 * these sections.
 */
export type ConfigSection = (typeof configSections)[number];

export interface AppSettings {
  tiktokUsername: string;
  signApiKey: string;
  autoConnect: boolean;
  shareActivity: boolean;
  activityShowName: boolean;
  webControl: boolean;
}

export interface Profile {
  id: string;
  name: string;
  widgets: WidgetRecord[];
  theme: ProfileTheme;
}

/** The profile of every page that names none: the active one, else the first. */
export const activeProfile = (data: Pick<AppData, 'profiles' | 'activeProfileId'>): Profile | undefined =>
  data.profiles.find(profile => profile.id === data.activeProfileId) ?? data.profiles[0];

export const lookStyleIds = ['glass', 'solid', 'light', 'neon', 'clean'] as const;
export type LookStyleId = (typeof lookStyleIds)[number];

export interface ProfileTheme {
  style: LookStyleId;
  accent: string;
}

export interface VipEntry {
  id: string;
  handle: string;
  name: string;
  trigger: 'command' | 'first_activity' | 'join' | 'gift';
  command: string;
  media: string;
  message: string;
  frequency: 'stream' | 'day' | 'always';
  enabled: boolean;
  volume: number;
  screen: number;
  uid: string;
}

/** A saved look of the details that an automation draws over its media. */
export interface LookStyle {
  id: string;
  title: string;
  look: ScreenCardLook;
  /**
   * All four keys are required, so a look has to say yes or no for each detail.
   */
  show: Record<'avatar' | 'name' | 'gift' | 'text', boolean>;
}

export interface TtsSettings {
  enabled: boolean;
  /**
   * `dot` and `slash` want that sign first and drop it before reading; `command` reads only the
   * words after the command.
   */
  mode: 'all' | 'dot' | 'slash' | 'command';
  /**
   * Any one matching role is enough, and an empty list means everyone.
   */
  roles: TtsRole[];
  teamMin: number;
  /**
   * Both bounds are inclusive, so 5 to 50 takes in level 50 but not 51. A viewer without a level
   * never matches.
   */
  teamMax: number;
  /**
   * Counts from the top of the gifters' list: with 2, the third is left out.
   */
  topCount: number;
  /**
   * Names separated by commas, with or without "@". They are compared here only when the caller
   * brings no lookup of its own.
   */
  users: string;
  allowMentions: boolean;
  readEmojis: boolean;
  /**
   * When false, digits of any script are cut out, and a message of nothing else counts as empty.
   */
  readNumbers: boolean;
  /**
   * Used in `command` mode, where a blank one silences every message.
   */
  command: string;
  voice: string;
  rate: number;
  pitch: number;
  volume: number;
  template: string;
  /**
   * Measured on the message before the template is filled. A longer one is cut and gets "…" on
   * top, so what is spoken can exceed this.
   */
  maxLength: number;
  /**
   * Looked at only in mode `all`; the other modes decide by how a message begins.
   */
  skipCommands: boolean;
  /**
   * A message holding one of these isn't read at all, while a name holding one is replaced. Words
   * also match inside longer ones.
   */
  blocked: string;
  userCooldown: number;
  maxQueue: number;
}

export interface WheelConfig {
  segments: string[];
  command: string;
  minCoins: number;
}

export const timerTriggers = [
  'coins',
  'gift',
  'follow',
  'share',
  'subscribe',
  'likes',
  'chat',
  'donation',
  'treasure',
] as const;
export type TimerTrigger = (typeof timerTriggers)[number];

export interface TimerRule {
  id: string;
  enabled: boolean;
  trigger: TimerTrigger;
  action: 'add' | 'remove';
  seconds: number;
  every: number;
  gifts: string[];
  text: string;
  minCoins: number;
  cooldown: number;
  maxPerEvent: number;
}

export interface TimerConfig {
  startMinutes: number;
  rules: TimerRule[];
  multiplier: number;
  happyMultiplier: number;
  capMinutes: number;
  countWhilePaused: boolean;
  onEndAutomation: string;
}

export interface PointsConfig {
  enabled: boolean;
  name: string;
  perCoin: number;
  perLike: number;
  perShare: number;
  perFollow: number;
  perMessage: number;
}

/** Points that a gift brings to a team whoever sends it; `team` is the team's place in the list. */
export interface TeamGiftPoints {
  /**
   * Being a position and not an id, it points to another team once the list is reordered.
   */
  team: number;
  gift: string;
  points: number;
}

export interface TeamHotkey {
  /** For instance `F5`, `num3` or `Ctrl+Alt+K`; empty until one is recorded. */
  key: string;
  team: number;
  points: number;
}

export interface TeamsConfig {
  teams: { name: string; command: string; color: string }[];
  scoreBy: 'coins' | 'likes';
  giftPoints: TeamGiftPoints[];
  hotkeys: TeamHotkey[];
  rates: { coins: number; likes: number; follows: number; shares: number };
  target: number;
  durationSec: number;
  resultSec: number;
}

export interface GiftBattleConfig {
  teams: { name: string; color: string; gifts: string[] }[];
  durationSec: number;
  scoreBy: 'coins' | 'count';
  tieBreak: 'draw' | 'overtime' | 'sudden';
  overtimeSec: number;
  resultSec: number;
}

export interface CoinChallengeConfig {
  title: string;
  target: number;
  durationSec: number;
  topCount: number;
  minCoins: number;
  resultSec: number;
}

export interface MusicConfig {
  enabled: boolean;
  roles: MusicRole[];
  teamMin: number;
  users: string;
  /**
   * Each command needs its own entry, so a name added here must also be added wherever a full
   * record is written out.
   */
  commands: Record<'play' | 'skip' | 'pause' | 'resume' | 'stop' | 'volume' | 'remove', boolean>;
  skipRequesterOnly: boolean;
  maxQueue: number;
  maxMinutes: number;
  source: 'youtube' | 'spotify';
  spotifyClientId: string;
  allowExplicit: boolean;
}

export interface ObsConfig {
  enabled: boolean;
  url: string;
  password: string;
}

export interface EventApiConfig {
  enabled: boolean;
  port: number;
}

export interface DonationRule {
  id: string;
  name: string;
  enabled: boolean;
  /** This amount and up, or exactly this amount. */
  match: 'min' | 'exact';
  amount: number;
  /** Upper case; empty for any currency. */
  currency: string;
  media: string;
  text: string;
  sound: string;
  volume: number;
  screen: number;
  /** Seconds; 0 until the video ends. */
  duration: number;
}

interface DonationsConfig {
  enabled: boolean;
  token: string;
  rules: DonationRule[];
}

/**
 * Passed on as types alone, so importing them from here loads no code.
 */
export type { AutomationAction, AutomationRule };
