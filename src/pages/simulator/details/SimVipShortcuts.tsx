/*
 * Lists the VIP entrances that answer the chosen kind of event and lets each be filled in or sent
 * with a click. Entrances are first picked by trigger, then narrowed by the search and cut to a
 * limit. With none for this kind, nothing is drawn at all.
 */
import { useState } from 'react';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Icon } from '@/core/kit/drawings/Icon';
import { ViewerName } from '@/core/kit/ViewerName';
import type { VipEntry } from '@/core/model/data/appData';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { normalizeUsername } from '@/core/model/viewers/username';
import type { SimEventKind } from '../simEvent';
import { isLong, matches, QuickList, QuickRow } from './QuickList';

const mostShown = 40;

/**
 * Phrase entrances never get here, because triggersOf doesn't return 'command'. The cast at the
 * badge below relies on that.
 */
type ShortcutTrigger = Exclude<VipEntry['trigger'], 'command'>;

/** Entrances that a phrase brings are found beside the message. */
const triggersOf = (kind: SimEventKind): readonly VipEntry['trigger'][] => {
  // Joining isn't treated as activity, so a join lists 'join' entrances alone. A gift lists both
  // 'gift' and 'first_activity', while a follow, for one, lists just 'first_activity'.
  if (kind === 'join') return ['join'];
  return kind === 'gift' ? ['gift', 'first_activity'] : ['first_activity'];
};

const triggerLabels = translatedOnce(
  (): Record<ShortcutTrigger, string> => ({
    join: translate('נכנס לשידור'),
    first_activity: translate('פעילות ראשונה'),
    gift: translate('שולח מתנה'),
  }),
);

interface SimVipShortcutsProps {
  vips: readonly VipEntry[];
  kind: SimEventKind;
  busy: boolean;
  onVip: (vip: VipEntry, send: boolean) => void;
}

/** The entrances that answer such an event. They want their own viewer, so the event is sent as that one. */
export function SimVipShortcuts({ vips, kind, busy, onVip }: SimVipShortcutsProps) {
  // EventDetails gives this component the kind as its key, so the search starts empty for each
  // kind. The hook has to stay above the early return, as React needs the same hooks at each
  // render.
  const [filter, setFilter] = useState('');
  // The heading's count and the decision to show a search field use this list, so neither changes
  // while someone types.
  const answering = vips.filter(({ trigger }) => triggersOf(kind).includes(trigger));
  if (answering.length === 0) return null;
  // Filtered before it is cut: an entrance in 45th place isn't drawn at first, but a search for
  // its name brings it up.
  const shown = answering.filter(({ name, handle }) => matches(filter, name, handle)).slice(0, mostShown);
  return (
    <div className="stack stack-sm">
      <span className="muted small">
        {translate('כניסות VIP שמגיבות לזה ({0}). שליחה מכאן מגיעה מהצופה של הכניסה:', answering.length)}
      </span>
      {isLong(answering) && (
        <div className="row">
          <SearchInput placeholder={translate('חפש שם או @משתמש')} value={filter} onChange={setFilter} />
        </div>
      )}
      <QuickList filter={filter}>
        {shown.map(vip => (
          <QuickRow key={vip.id} disabled={!vip.enabled} busy={busy} onFill={send => onVip(vip, send)}>
            <Icon name="star" size={16} />
            <ViewerName name={vip.name.trim() || vip.handle} />
            <span className="cut ltr dim">@{normalizeUsername(vip.handle)}</span>
            <span className="badge badge-violet">{triggerLabels()[vip.trigger as ShortcutTrigger]}</span>
          </QuickRow>
        ))}
      </QuickList>
    </div>
  );
}
