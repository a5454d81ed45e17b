/** What holds for the streamer's VIP entrances, on the page that edits them and in the host that shows them. */

import { matchCommand } from '../chat/chatRules';
import type { Profile, VipEntry } from '../data/appData';
import { isolateText } from '../text/textDirection';
import { translate } from '../text/translate';
import { screenNumberOf } from '../widgets/widget';
import { normalizeUsername } from './username';
import { placeLongLabel, vipLabel } from './vipTexts';

type VipViewer = Pick<VipEntry, 'uid' | 'handle'>;

export function sameViewer(one: VipViewer, other: VipViewer): boolean {
  if (one.uid !== '' && one.uid === other.uid) return true;
  const handle = normalizeUsername(one.handle);
  return handle !== '' && handle === normalizeUsername(other.handle);
}

/** Whether each phrase, written in the chat, sets off the entrance of the other. */
export const samePhrase = (one: string, other: string): boolean =>
  matchCommand(one, other) !== null && matchCommand(other, one) !== null;

// ---- Before an entrance is saved ------------------------------------------------------------------

export interface VipCheck {
  /** With any of these it can't be saved. */
  errors: Partial<Record<'handle' | 'command' | 'content', string>>;
  warnings: Partial<Record<'handle' | 'command' | 'duplicate', string>>;
}

const unusualInHandle = /[^a-z0-9_.]/;
/** \u05f4 and \u05f3 are Hebrew quotes. */
const onlyMarks = /^[\s!¡?¿.,…:;'"\u05f4\u05f3/\\-]+$/;

export function validateVip(vip: VipEntry, list: readonly VipEntry[]): VipCheck {
  const check: VipCheck = { errors: {}, warnings: {} };
  const handle = normalizeUsername(vip.handle);
  if (!handle && !vip.uid) check.errors.handle = translate('כתוב את שם המשתמש של הצופה ב-TikTok');
  else if (unusualInHandle.test(handle))
    check.warnings.handle = translate(
      'שם משתמש ב-TikTok כולל רק אותיות באנגלית, ספרות, _ ונקודה. בדוק שהוא כתוב נכון.',
    );

  if (vip.trigger === 'command') {
    if (!vip.command.trim()) check.errors.command = translate('כתוב את המשפט שהצופה כותב');
    else if (onlyMarks.test(vip.command))
      check.warnings.command = translate('משפט שכולו סימנים יופעל רק כשהצופה כותב בדיוק אותו דבר');
  }
  if (!vip.media && !vip.message.trim())
    check.errors.content = translate('בחר קליפ או כתוב טקסט שיופיע על המסך');

  const twin = list.find(
    other =>
      other.id !== vip.id &&
      other.trigger === vip.trigger &&
      sameViewer(other, vip) &&
      (vip.trigger !== 'command' || samePhrase(other.command, vip.command)),
  );
  if (twin)
    check.warnings.duplicate = translate(
      'לצופה הזה כבר יש כניסה כזו ("{0}"). שתיהן יתנגנו יחד.',
      isolateText(vipLabel(twin)),
    );
  return check;
}

/** As it is stored. A new entrance takes over the account number that another one has for the same name. */
export function prepareVipForSave(vip: VipEntry, list: readonly VipEntry[]): VipEntry {
  const handle = normalizeUsername(vip.handle);
  const known = list.find(
    other => other.id !== vip.id && other.uid !== '' && normalizeUsername(other.handle) === handle,
  );
  return {
    ...vip,
    handle,
    uid: vip.uid || (handle && known?.uid) || '',
    name: vip.name.trim(),
    message: vip.message.trim(),
    command: vip.trigger === 'command' ? vip.command.trim() : vip.command,
  };
}

// ---- Whose entrances they are ---------------------------------------------------------------------

/** One key for all entrances of a viewer, by their ids: also where some hold a former name, or the number alone. */
export function vipViewerKeys(list: readonly VipEntry[]): Map<string, string> {
  const uids = new Map<string, string>();
  for (const { handle, uid } of list) {
    const name = normalizeUsername(handle);
    if (uid && name && !uids.has(name)) uids.set(name, uid);
  }
  return new Map(
    list.map(({ id, handle, uid }) => {
      const name = normalizeUsername(handle);
      const account = uid || uids.get(name);
      return [id, account ? `uid:${account}` : name ? `h:${name}` : `id:${id}`];
    }),
  );
}

/** The entrances of one viewer. */
export interface VipGroup {
  key: string;
  /** Either may be empty. */
  handle: string;
  uid: string;
  entries: VipEntry[];
  /** Where the first of them stands in the list. */
  order: number;
}

/** A part of the list is grouped with the keys of the whole one. */
export function groupVipsByViewer(
  entries: readonly VipEntry[],
  keys: ReadonlyMap<string, string> = vipViewerKeys(entries),
): VipGroup[] {
  const groups = new Map<string, VipGroup>();
  for (const [order, vip] of entries.entries()) {
    const key = keys.get(vip.id) ?? `id:${vip.id}`;
    const handle = normalizeUsername(vip.handle);
    const group = groups.get(key);
    if (!group) {
      groups.set(key, { key, handle, uid: vip.uid, entries: [vip], order });
      continue;
    }
    group.entries.push(vip);
    group.handle ||= handle;
    group.uid ||= vip.uid;
  }
  return [...groups.values()];
}

// ---- Whether they can be seen ---------------------------------------------------------------------

export type PlaceStatus = 'ok' | 'hidden' | 'missing';

type Widgets = Pick<Profile, 'widgets'> | undefined;

/** All places: the widget for entrances, then the action screens. */
export const vipPlaces = [0, 1, 2, 3, 4, 5, 6, 7, 8] as const;

const widgetsAt = (profile: Widgets, place: number) =>
  (profile?.widgets ?? []).filter(widget =>
    place === 0 ? widget.kind === 'vip' : widget.kind === 'screen' && screenNumberOf(widget) === place,
  );

/** Whether the profile on air shows what plays at a place. */
export function vipPlaceStatus(profile: Widgets, place: number): PlaceStatus {
  const widgets = widgetsAt(profile, place);
  if (widgets.length === 0) return 'missing';
  return widgets.some(({ visible }) => visible) ? 'ok' : 'hidden';
}

/** As the streamer has called it. */
export function vipPlaceName(profile: Widgets, place: number): string {
  const [widget] = widgetsAt(profile, place);
  if (widget) return widget.name;
  return place === 0 ? translate('כניסות VIP') : placeLongLabel(place);
}

export function placeStatusText(status: PlaceStatus): string {
  if (status === 'ok') return translate('מוצג בפרופיל הפעיל');
  return status === 'hidden' ? translate('מוסתר בפרופיל הפעיל') : translate('לא קיים בפרופיל הפעיל');
}

/** The media library, with its files by their addresses. */
export interface KnownClips {
  loaded: boolean;
  files: Pick<ReadonlyMap<string, unknown>, 'has'>;
}

/** The clip was in the library and is no more. */
export const isVipClipGone = ({ media }: Pick<VipEntry, 'media'>, { loaded, files }: KnownClips): boolean =>
  loaded && media.startsWith('/media/') && !files.has(media);

export const vipContentIssue = (vip: Pick<VipEntry, 'media' | 'message'>, clips: KnownClips): boolean =>
  vip.media ? isVipClipGone(vip, clips) : !vip.message.trim();

/** `places` holds the status of each place. */
export const vipNeedsAttention = (
  vip: Pick<VipEntry, 'media' | 'message' | 'screen'>,
  clips: KnownClips,
  places: readonly PlaceStatus[],
): boolean => vipContentIssue(vip, clips) || places[vip.screen] !== 'ok';
