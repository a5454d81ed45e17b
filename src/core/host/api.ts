import type { AppData, AppSettings, ConfigSection, Profile, VipEntry } from '../model/data/appData';
import { isRecord } from '../model/data/parseRecord';
import { basedOnHeader, versionMark } from '../model/data/versionMark';
import type { EventOutcome, LiveEvent } from '../model/events/events';
import type { GiftAnimView, GiftCatalogue, TikTokAnim } from '../model/gifts/giftAnims';
import type { PlatformActivity } from '../model/live/platformActivity';
import type { MediaFile, ShopItem } from '../model/media/media';
import type { ImportChoice, ImportPreview, ImportStatus } from '../model/service/tikfinityImport';
import { cutText } from '../model/text/textDirection';
import { translate } from '../model/text/translate';
import type { StreamSession, ViewerPage, ViewerSort } from '../model/viewers/viewers';
import { pageOrigin } from './hostFetch';
import { type Answer, readHost, sendHost, writeHost } from './hostRequest';

export { mediaKindOfUrl } from '../model/media/media';

const post = <More>(path: string, body?: unknown): Promise<Answer<More>> => writeHost('POST', path, body);
const put = (path: string, body: unknown): Promise<Answer> => writeHost('PUT', path, body);
/** Stores `value` only where `base` is still stored; otherwise the answer brings what is. */
const putOver = <Value>(path: string, value: Value, base: Value): Promise<Answer<{ newest: Value }>> =>
  writeHost('PUT', path, value, { [basedOnHeader]: versionMark(base) });
const remove = (path: string): Promise<Answer> => writeHost('DELETE', path);

const listOf = async <Item>(path: string, field: string): Promise<Item[]> => {
  const list = (await readHost(path))[field];
  return Array.isArray(list) ? (list as Item[]) : [];
};

const numberOf = (value: unknown): number => (typeof value === 'number' ? value : 0);

/** Ids come from the data and may hold anything; names of sections and operations are our own words. */
const id = encodeURIComponent;

/** No name is longer, and the host refuses an address of many thousand letters. */
const longestSearch = 200;

const uploadFailed = (): string => translate('ההעלאה נכשלה. ודא ש-TAVRO פתוח ונסה שוב.');

/**
 * Everything that pages ask of the host. A write answers a result and never throws; the change itself comes back in
 * the live state. A read that fails answers its empty value.
 */
export const api = {
  // Connection and streams
  connect: (username: string) => post('/api/connect', { username }),
  disconnect: () => post('/api/disconnect'),
  resetSession: () => post('/api/reset-session'),
  sessions: () => listOf<StreamSession>('/api/sessions', 'sessions'),
  deleteSession: (session: string) => remove(`/api/sessions/${id(session)}`),

  // Settings. Pages save these, profiles and entrances with `saveSection` and `saveProfile`, which let no save undo
  // another.
  saveSettings: (settings: AppSettings, base: AppSettings) => putOver('/api/settings', settings, base),
  saveConfig: <Section extends ConfigSection>(
    section: Section,
    value: AppData[Section],
    base: AppData[Section],
  ) => putOver(`/api/config/${section}`, value, base),
  openDataFolder: () => post('/api/open-data-folder'),
  restoreBackup: (backup: unknown) => post('/api/backup/restore', backup),

  // Profiles and entrances
  saveProfile: (profile: Profile, base: Profile) => putOver(`/api/profiles/${id(profile.id)}`, profile, base),
  createProfile: (name: string) => post('/api/profiles', { name }),
  setActiveProfile: (profile: string) => put('/api/active-profile', { id: profile }),
  duplicateProfile: (profile: string, name?: string) =>
    post(`/api/profiles/${id(profile)}/duplicate`, name ? { name } : {}),
  deleteProfile: (profile: string) => remove(`/api/profiles/${id(profile)}`),
  saveVips: (vips: VipEntry[], base: VipEntry[]) => putOver('/api/vips', vips, base),
  /** `seen` tells whether viewers see it, or only the dashboard's previews. */
  testVip: (vip: string) => post<{ seen: boolean }>(`/api/vips/${id(vip)}/test`),

  // Tests and what happens on the stream at once
  simulate: (event: LiveEvent) => post<{ result: EventOutcome }>('/api/simulate', event),
  /** Plays the sample of a widget kind, of one widget or of a link. */
  demo: (target: string) => post(`/api/demo/${id(target)}`),
  replay: (feedItem: number) => post(`/api/replay/${feedItem}`),
  stopAll: () => post('/api/stop'),
  testAutomation: (rule: string) => post(`/api/automations/${id(rule)}/test`),
  testTts: (text: string) => post('/api/tts/test', { text }),
  testSound: (url: string, volume: number) => post('/api/sound/test', { url, volume }),
  testWebhook: (url: string) => post('/api/webhook/test', { url }),
  testDonation: (rule: string) => post(`/api/donations/${id(rule)}/test`),
  resetHighlight: (name: Highlight) => post(`/api/highlights/${name}/reset`),
  obsScene: (scene: string) => post('/api/obs/scene', { scene }),

  // Games and challenges
  spinWheel: () => post('/api/wheel/spin'),
  timer: (op: TimerOp, seconds?: number) => post('/api/timer', { op, seconds }),
  game: (kind: string, op: string) => post(`/api/games/${kind}/${op}`),
  challengeAdjust: (challenge: string, delta: number) =>
    post(`/api/gift-challenges/${id(challenge)}/adjust`, { delta }),
  challengeReset: (challenge: string) => post(`/api/gift-challenges/${id(challenge)}/reset`),
  challengesReset: () => post('/api/gift-challenges/reset'),
  teamPoints: (team: number, points: number) => post('/api/teams/points', { team, points }),
  battlePoints: (team: number, points: number) => post('/api/gift-battle/points', { team, points }),

  // Music
  musicAdd: (query: string) => post('/api/music/add', { query }),
  musicOp: (op: 'pause' | 'resume' | 'skip' | 'stop' | 'clear') => post(`/api/music/${op}`),
  musicVolume: (volume: number) => post('/api/music/volume', { volume }),
  musicEnded: (uid: string) => post(`/api/music/ended/${id(uid)}`),
  /** The song's uid goes along: when the queue has moved on since the click, the host refuses. */
  musicRemove: (index: number, uid: string) => remove(`/api/music/queue/${index}?uid=${id(uid)}`),

  // Viewers, points and supporters
  viewers: async (query: string, sort: ViewerSort): Promise<ViewerPage> => {
    const page = await readHost(`/api/viewers?q=${id(cutText(query, longestSearch))}&sort=${sort}`);
    const totals = isRecord(page.totals) ? page.totals : {};
    return {
      total: numberOf(page.total),
      viewers: Array.isArray(page.viewers) ? page.viewers : [],
      totals: {
        viewers: numberOf(totals.viewers),
        points: numberOf(totals.points),
        coins: numberOf(totals.coins),
        likes: numberOf(totals.likes),
      },
      ...(!Array.isArray(page.viewers) && { away: true }),
    };
  },
  adjustPoints: (viewer: string, delta: number) => post(`/api/viewers/${id(viewer)}/points`, { delta }),
  adjustCoins: (viewer: string, delta: number) => post(`/api/viewers/${id(viewer)}/coins`, { delta }),
  removeViewer: (viewer: string) => remove(`/api/viewers/${id(viewer)}`),
  resetPoints: () => post('/api/viewers/reset-points'),
  resetCoins: () => post('/api/viewers/reset-coins'),
  addSupporter: (username: string, coins: number) => post('/api/supporters', { username, coins }),

  // Media and the animation store
  /** Null when the host doesn't answer: whoever saved the list over an empty one would lose it. */
  shop: async (): Promise<ShopItem[] | null> => {
    const { items } = await readHost('/api/shop');
    return Array.isArray(items) ? items : null;
  },
  saveShop: (items: ShopItem[]) => put('/api/shop', items),
  /** Copies an item of the maker's store into the media library. */
  cloudUse: (item: string) => post<{ url: string }>('/api/cloud/use', { item }),
  /** Null when the host doesn't answer: an empty library would tell the streamer that all files are gone. */
  listMedia: async (): Promise<MediaFile[] | null> => {
    const { files } = await readHost('/api/media');
    return Array.isArray(files) ? files : null;
  },
  upload: (file: File, folder = '') =>
    sendHost<{ url: string; name: string }>(
      '/api/media',
      {
        method: 'POST',
        headers: {
          'x-filename': id(file.name),
          'x-folder': id(folder),
          'content-type': 'application/octet-stream',
        },
        body: file,
      },
      uploadFailed,
    ),
  updateMedia: (file: string, change: { name: string } | { folder: string }) =>
    writeHost('PATCH', `/api/media/${id(file)}`, change),
  deleteMedia: (file: string) => remove(`/api/media/${id(file)}`),

  // Gifts and their animations
  gifts: async (): Promise<GiftCatalogue> => {
    const { gifts, fromTikTok } = await readHost('/api/gifts');
    return { gifts: Array.isArray(gifts) ? gifts : [], fromTikTok: fromTikTok === true };
  },
  tiktokAnims: () => listOf<TikTokAnim>('/api/tiktok-anims', 'anims'),
  giftAnims: async (): Promise<GiftAnimView | null> => {
    const { view } = await readHost('/api/gift-anims', { cache: 'no-store' });
    return isRecord(view) ? (view as unknown as GiftAnimView) : null;
  },
  /** The streamer's own choice of a gift's animation; null takes it back. */
  setGiftAnim: (gift: GiftKey, md5: string | null) =>
    post('/api/gift-anims/manual', { id: gift.id, name: gift.name, md5 }),
  showGiftAnim: (gift: GiftKey) => post('/api/gift-anims/show', { id: gift.id, name: gift.name }),

  // Import from another tool's export files
  previewTikFinityImport: (files: { name: string; text: string }[]) =>
    post<{ token: string; preview: ImportPreview }>('/api/import/tikfinity/preview', { files }),
  startTikFinityImport: (token: string, choice: ImportChoice, folder: string, download: boolean) =>
    post('/api/import/tikfinity', { token, choice, folder, download }),
  cancelTikFinityImport: () => post('/api/import/tikfinity/cancel'),
  importStatus: async (): Promise<ImportStatus | null> => {
    const { status } = await readHost('/api/import/status');
    return isRecord(status) ? (status as unknown as ImportStatus) : null;
  },

  // The maker's web service
  accountLogin: (email: string, password: string) => post('/api/account/login', { email, password }),
  accountRegister: (email: string, password: string) =>
    post('/api/account/register', { email, password, agree: true }),
  accountLogout: () => post('/api/account/logout'),
  platformActivity: async (): Promise<PlatformActivity | null> => {
    const { activity } = await readHost('/api/platform-activity');
    if (!activity) return null;
    // Only the home page needs the check, and overlays should not carry it.
    const { readPlatformActivity } = await import('../model/live/platformActivity');
    return readPlatformActivity(activity);
  },
};

export type Highlight =
  'donations' | 'last' | 'gift-gallery' | 'jar' | 'top-gift' | 'likes' | 'gifts' | 'shares';

export type TimerOp = 'start' | 'pause' | 'reset' | 'set' | 'add' | 'boost';

export interface GiftKey {
  id: number;
  name: string;
}

export const overlayUrl = (orientation: 'portrait' | 'landscape'): string =>
  `${pageOrigin()}/live/${orientation}/overlay.html`;

export const sceneOverlayUrl = (orientation: 'portrait' | 'landscape', profileId: string): string =>
  `${overlayUrl(orientation)}?scene=${id(profileId)}`;

/** The address of one widget alone. */
export const linkOverlayUrl = (key: string): string => `${pageOrigin()}/w/${key}/overlay.html`;

/** A picture of another address, such as a viewer's, as the host hands it on. */
export const hostImageUrl = (address: string): string => `/api/img?u=${id(address)}`;
