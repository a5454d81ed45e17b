import type { AutomationAction, AutomationRule } from '@/core/model/automations/automations';
import type { PointsConfig, TimerConfig, TtsSettings, VipEntry } from '@/core/model/data/appData';

/** A video, picture or sound that an export speaks of. It holds no files itself. */
export interface ForeignMedia {
  /** Names the file from one import to the next. */
  key: string;
  /** Where it can be downloaded; empty when the export doesn't tell. */
  address: string;
  /** What it may be called in the streamer's folder, the likeliest first. */
  names: string[];
  kind: 'visual' | 'audio';
}

export interface ForeignStep {
  action: AutomationAction;
  /** Whose address the action gets as soon as the file is here. */
  media?: ForeignMedia;
}

export interface ForeignRule {
  /** Names it from one import to the next. */
  key: string;
  part: 'automations' | 'sounds' | 'timers';
  /** Complete but for its id and its steps. */
  rule: AutomationRule;
  steps: ForeignStep[];
}

export interface ForeignVip {
  key: string;
  /** Complete but for its id and its clip. */
  vip: VipEntry;
  media: ForeignMedia;
}

export interface ForeignViewer {
  id: string;
  name: string;
  points: number;
  coins: number;
}

/** What is changed of the settings; the rest of them stays. */
export interface ForeignSettings {
  tts?: Partial<TtsSettings>;
  points?: Partial<PointsConfig>;
  subathon?: Partial<TimerConfig>;
}

/** One export file, in the words of this program. */
export interface ForeignSetup {
  profile: string | null;
  rules: ForeignRule[];
  vips: ForeignVip[];
  viewers: ForeignViewer[];
  settings: ForeignSettings;
  /** What can't be taken over, and why, in words for the streamer. */
  skipped: string[];
}

/** A file that isn't taken at all; the message tells the streamer why. */
export class UnusableFile extends Error {}
