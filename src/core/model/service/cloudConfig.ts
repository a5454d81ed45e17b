import type { CloudConfig } from './cloudConfigSchema';

/** How pages read the configuration that the maker's web service publishes; without one the defaults hold. */

export const defaultStoreCategories = ['מתנות', 'אנימה', 'תחרויות', 'אחר'] as const;

/** Older categories, offered only while something still stands in them. */
export const retiredStoreCategories = ['כניסות', 'חגיגות', 'מצחיק'] as const;

/** How long an item of the store counts as new. */
export const newItemWindowMs = 30 * 24 * 60 * 60 * 1000;

export const defaultCloudConfig: CloudConfig = {
  version: 0,
  updatedAt: 0,
  texts: {},
  store: [],
  categories: [...defaultStoreCategories],
  hiddenCategories: [],
  announcements: [],
  maintenance: { enabled: false, message: '' },
  update: { latest: '', minimum: '', message: '', url: '' },
  layout: null,
  catalogue: { hidden: [], badges: [] },
  switches: { off: [], message: '' },
};

export interface SwitchableFeature {
  id: string;
  /** Passes the translator where it is shown. */
  label: string;
  /** The dashboard page that it lives on. */
  route: string;
}

/** What the maker can turn off for everybody when it disturbs people's streams. */
export const switchableFeatures: readonly SwitchableFeature[] = [
  { id: 'songRequests', label: 'בקשות שירים מהצ׳אט', route: 'music' },
  { id: 'tts', label: 'הקראת הצ׳אט בקול', route: 'tts' },
  { id: 'games', label: 'משחקים', route: 'games' },
  { id: 'deck', label: 'סטרים דק מהאייפד', route: 'deck' },
];

/** A version is three numbers between dots; anything else counts as 0.0.0. */
const numbersOf = (version: string): number[] =>
  /^\d+\.\d+\.\d+$/.test(version) ? version.split('.').map(Number) : [0, 0, 0];

export function compareVersions(a: string, b: string): -1 | 0 | 1 {
  const other = numbersOf(b);
  for (const [place, number] of numbersOf(a).entries()) {
    if (number !== other[place]!) return number < other[place]! ? -1 : 1;
  }
  return 0;
}

export function updateState(
  update: Pick<CloudConfig['update'], 'latest' | 'minimum'>,
  current: string,
): 'required' | 'available' | 'none' {
  if (update.minimum && compareVersions(current, update.minimum) < 0) return 'required';
  return update.latest && compareVersions(current, update.latest) < 0 ? 'available' : 'none';
}

type Switches = Pick<CloudConfig, 'switches'> | null | undefined;

export const isSwitchOn = (config: Switches, feature: string): boolean =>
  !config?.switches.off.includes(feature);

/** The feature of this page that is turned off for everybody, if one is. */
export const switchedOffFeature = (config: Switches, route: string): SwitchableFeature | null =>
  switchableFeatures.find(feature => feature.route === route && !isSwitchOn(config, feature.id)) ?? null;
