/*
 * Gathers what can be done to stored entrances: switching, deleting, starting, copying and
 * testing. Changes go through `vipEntries`, which saves the 'vips' section. `startVip` and
 * `copyOfVip` save nothing; they only prepare what the editor opens with. `testVip` asks the host
 * and tells the streamer how it went.
 */
import { entryList } from '@/core/forms/entryList';
import type { OpenEntry } from '@/core/forms/useEntryDraft';
import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import { flashAnchor } from '@/core/links/flashAnchor';
import type { Profile, VipEntry } from '@/core/model/data/appData';
import { newId } from '@/core/model/data/ids';
import { newVip } from '@/core/model/data/newRecords';
import { copiedName } from '@/core/model/text/copiedName';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { vipLabel } from '@/core/model/viewers/vipTexts';
import { saveSection } from '@/core/saving/sectionSaver';
import { placeWarning } from './placeWarning';

export const longestVipName = 60;

/** What the editor is opened with. */
export interface OpenVip extends OpenEntry<VipEntry> {
  /** A copy has something to lose before anything is written in it. */
  isCopy?: boolean;
}

export const vipEntries = entryList<VipEntry>(change => saveSection('vips', change, { atOnce: true }), {
  newest: 'first',
  // A function, so the text isn't translated while the module loads.
  failure: () => translate('השמירה נכשלה. בדוק את שם המשתמש והמשפט ונסה שוב.'),
});

/**
 * The row's element and `flashVip` both take the id from here, so they can't drift apart.
 */
export const rowId = (id: string): string => `vip-${id}`;

/** Leads the eye to an entrance that has just been saved. Its row is there with the next frame. */
export const flashVip = (id: string): void => {
  requestAnimationFrame(() => flashAnchor(rowId(id), 'middle'));
};

const labelInText = (vip: VipEntry): string => isolateText(vipLabel(vip));

export const switchVip = (vip: VipEntry, enabled: boolean): Promise<boolean> =>
  vipEntries.change(
    vip.id,
    { enabled },
    {
      done: enabled
        ? translate('"{0}" הופעלה', labelInText(vip))
        : translate('"{0}" כובתה', labelInText(vip)),
    },
  );

export function switchVips(ids: readonly string[], enabled: boolean): void {
  // With no ids there is nothing to save, and a message about 0 entrances would be noise.
  if (ids.length === 0) return;
  const done = enabled
    ? translate('{0} כניסות הופעלו', ids.length)
    : translate('{0} כניסות כובו', ids.length);
  void vipEntries.change(ids, { enabled }, { done, undo: {} });
}

/**
 * Undoing brings the entrance back and then flashes its row, which has the same id as before.
 */
export const deleteVip = (vip: VipEntry): Promise<boolean> =>
  vipEntries.remove(vip.id, {
    done: translate('"{0}" נמחקה', labelInText(vip)),
    undo: { done: translate('הכניסה הוחזרה'), whenDone: () => flashVip(vip.id) },
  });

/**
 * The viewer's fields are spread last and win over the defaults. The trigger for the first
 * activity needs no phrase, so `command` may be empty.
 */
export const startVip = (viewer: Partial<Pick<VipEntry, 'handle' | 'uid'>> = {}): OpenVip => ({
  entry: { ...newVip(), trigger: 'first_activity', command: '', ...viewer },
});

export function copyOfVip(vip: VipEntry): OpenVip {
  const name = vip.name.trim();
  // An entrance without a name gives a copy without one, as the empty string skips `copiedName`.
  const copied = name && copiedName(name, longestVipName);
  // Only the id and the name differ; the rest is carried over, including whether it is on. `after`
  // names the original.
  return { entry: { ...vip, id: newId('v'), name: copied }, after: vip.id, isCopy: true };
}

/** The host shows the stored one. `overlays` are the open ones that show a whole profile. */
export async function testVip(vip: VipEntry, overlays: number, profile: Profile | undefined): Promise<void> {
  // A test that is `ok` counts as on air if it was seen or an overlay is open: with `overlays` at
  // 1 the first message comes, with 0 and nothing seen the second. If it fails, the place is
  // blamed only when `seen` is exactly false and `placeWarning` has something to say; otherwise
  // the general text is used.
  const { ok, seen } = await api.testVip(vip.id);
  if (ok && (seen || overlays > 0)) toast(translate('הכניסה מוצגת עכשיו בשידור'));
  else if (ok)
    toast.info(translate('הכניסה נשלחה, אבל הלינק לא פתוח ב-LIVE Studio או ב-OBS, אז רק הסטודיו מציג אותה'));
  // An overlay is open, and this isn't on it.
  else
    toast.error(
      (seen === false && placeWarning(profile, vip.screen)) ||
        translate('הכניסה לא הוצגה. ודא שהיא שמורה ושהאפליקציה פועלת.'),
    );
}
