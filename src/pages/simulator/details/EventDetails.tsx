/*
 * Shows the editor that fits the draft's kind: gifts, likes or a message, and for the other kinds
 * a note on what they set off. Each kind but chat also lists the VIP entrances that answer it; for
 * chat, the message editor lists them itself. Simple edits go out through onEdit as partial
 * changes, while picking an automation or entrance builds a full draft and goes through onFill.
 */
import { useMemo, useState } from 'react';
import { useLatest } from '@/core/browser/useLatest';
import { api } from '@/core/host/api';
import { useAnswer } from '@/core/host/sharedAnswer';
import type { AutomationRule } from '@/core/model/automations/automations';
import type { AppData, VipEntry } from '@/core/model/data/appData';
import type { GiftCatalogue } from '@/core/model/gifts/giftAnims';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { draftForRule, draftForVip, type SimDraft, type SimEventKind } from '../simEvent';
import { SimChatEditor } from './SimChatEditor';
import { SimGiftPicker } from './SimGiftPicker';
import { SimLikesEditor } from './SimLikesEditor';
import { SimVipShortcuts } from './SimVipShortcuts';

/**
 * Partial because gift, like and chat have editors instead of a note; a kind that is absent here
 * shows no paragraph.
 */
const kindNotes = translatedOnce(
  (): Partial<Record<SimEventKind, string>> => ({
    follow: translate('מציג על המסך את ההתראה על עוקב חדש, ומפעיל את האוטומציות של עוקב חדש.'),
    share: translate('מציג על המסך את ההתראה על שיתוף, ומפעיל את האוטומציות של שיתוף.'),
    subscribe: translate('מציג על המסך את ההתראה על מנוי חדש, ומפעיל את האוטומציות של מנוי.'),
    join: translate(
      'כניסה לשידור מפעילה כניסות VIP שמוגדרות "בכניסה" ואוטומציות של כניסה. בחדר עמוס TikTok לא מדווח על כל כניסה, ולכן כדאי להגדיר גם "פעילות ראשונה".',
    ),
  }),
);

/**
 * Stands in for the gift list until there is an answer. It is kept outside the component so that
 * its gifts array is the same one at each render, and the useMemo below isn't run again for it.
 */
const noCatalogue: GiftCatalogue = { gifts: [], fromTikTok: false };

interface EventDetailsProps {
  draft: SimDraft;
  onEdit: (change: Partial<SimDraft>) => void;
  /** Takes over what a quick list offers, and sends it where that is wanted. */
  onFill: (draft: SimDraft, send: boolean) => void;
  /**
   * While this is undefined, the editors get no automations and the VIP shortcuts aren't drawn.
   */
  data: AppData | undefined;
  busy: boolean;
}

/** What belongs to the chosen kind of event, and what the streamer has set up for it. */
export function EventDetails({ draft, onEdit, onFill, data, busy }: EventDetailsProps) {
  const { kind, gift, giftCount, likes, message } = draft;
  const { gifts, fromTikTok } = useAnswer(api.gifts, noCatalogue);
  // SimGiftPicker relies on this order, cheapest first. toSorted makes a new array, so the
  // answer's own list isn't reordered.
  const catalogue = useMemo(() => gifts.toSorted((one, other) => one.coins - other.coins), [gifts]);
  // Held here and not in SimGiftPicker, which is unmounted when another kind is chosen: the search
  // is still there on coming back to gifts.
  const [giftSearch, setGiftSearch] = useState('');
  const automations = data?.automations ?? [];
  // QuickFill is memoized and would render again with each typed letter if it got a new function
  // every time, so both fill callbacks go through useLatest. They still need the current draft, as
  // the rule or entrance is worked into it.
  const fillFromRule = useLatest((rule: AutomationRule, send: boolean) =>
    onFill(draftForRule(draft, rule), send),
  );
  const fillFromVip = useLatest((vip: VipEntry, send: boolean) => onFill(draftForVip(draft, vip), send));

  return (
    <>
      {kind === 'gift' && (
        <SimGiftPicker
          catalogue={catalogue}
          fromTikTok={fromTikTok}
          search={giftSearch}
          onSearch={setGiftSearch}
          gift={gift}
          onGift={next => onEdit({ gift: next })}
          count={giftCount}
          onCount={next => onEdit({ giftCount: next })}
          automations={automations}
        />
      )}
      {kind === 'like' && (
        <SimLikesEditor likes={likes} onLikes={next => onEdit({ likes: next })} automations={automations} />
      )}
      {kind === 'chat' && (
        <SimChatEditor
          message={message}
          onMessage={next => onEdit({ message: next })}
          data={data}
          busy={busy}
          onRule={fillFromRule}
          onVip={fillFromVip}
        />
      )}
      {kindNotes()[kind] && <p className="muted">{kindNotes()[kind]}</p>}
      {kind !== 'chat' && data && (
        <SimVipShortcuts key={kind} vips={data.vips} kind={kind} busy={busy} onVip={fillFromVip} />
      )}
    </>
  );
}
