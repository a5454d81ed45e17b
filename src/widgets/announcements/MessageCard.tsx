/*
 * Draws the editor of one message and can send that message to the overlay. Typed changes go
 * through `write`, which tells the list first and then stores the value under the slot's key; the
 * switch and the snippet buttons store directly. Moving and deleting are handed up to the list,
 * since they change other slots too. `showNow` compares the edited message with the stored one
 * before it sends anything.
 */
import { TextField } from '@/core/forms/TextField';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { MoveButtons } from '@/core/kit/controls/MoveButtons';
import { Switch } from '@/core/kit/controls/Switch';
import { toast } from '@/core/kit/windows/toast';
import { stringOr } from '@/core/model/text/format';
import { cutText, graphemesOf } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { sendFeedAction } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { type AnnounceSlotField, announceSlots, slotKey, storedSlot } from './rules';
import './MessageCard.css';

/**
 * Holds for typing through the field's `maxLength`, and for snippets through `add`, which doesn't
 * go through the field and has to cut the text itself.
 */
const longestText = 280;
const mostIcons = 4;

/** What a click adds to a message. */
const snippets = (): [label: string, snippet: string][] => [
  [translate('מודגש'), '[b][/b]'],
  [translate('צבע'), '[color=#ff3d6e][/color]'],
  [translate('עוקבים'), '{followers}'],
  [translate('לייקים'), '{likes}'],
  [translate('צופים'), '{viewers}'],
  [translate('תומך מוביל'), '{top_gifter}'],
  [translate('עוקב אחרון'), '{last_follower}'],
];

interface MessageCardProps {
  panel: SettingsPanelProps;
  /**
   * Counts from 1 and goes into the setting keys as it is: slot 3 owns m3, m3cmd, m3icon, m3qr and
   * m3off.
   */
  slot: number;
  /**
   * Last of the cards listed now, which needn't be slot 10.
   */
  isLast: boolean;
  /** Something was typed into it. */
  onWrite: () => void;
  /**
   * The list swaps this slot with `slot + by`, so -1 goes towards slot 1.
   */
  onMove: (by: 1 | -1) => void;
  onDelete: () => void;
}

export function MessageCard({ panel, slot, isLast, onWrite, onMove, onDelete }: MessageCardProps) {
  const { widget, setSetting } = panel;
  // Without a field this reads the text itself. Unlike `announceSlots` it doesn't trim, or a space
  // typed between two words would vanish from the field at once.
  const read = (field?: AnnounceSlotField) => stringOr(widget.settings[slotKey(slot, field)], '');
  // Takes the field first and returns the change handler for it. `onWrite` keeps the card listed
  // even if this change empties the last message.
  const write = (field: AnnounceSlotField) => (value: string) => {
    onWrite();
    setSetting(slotKey(slot, field), value, true);
  };
  const text = read();
  // Only a stored `true` switches a message off, as in `announceSlots`; a slot without the key is
  // on.
  const isOff = widget.settings[slotKey(slot, 'off')] === true;
  const title = translate('הודעה {0}', slot);
  const add = (snippet: string) => {
    // 'Hi' becomes 'Hi {likes}', while an empty text or one that ends in a space gets no further
    // space.
    const gap = text && !text.endsWith(' ') ? ' ' : '';
    // `onWrite` isn't needed here: with a snippet in it the text isn't empty, so the slot is
    // listed by itself.
    setSetting(slotKey(slot), cutText(text + gap + snippet, longestText));
  };
  return (
    <div className="an-message-card" data-off={isOff ? '' : undefined}>
      <div className="an-message-head">
        <Switch
          label={translate('הודעה {0} פעילה', slot)}
          checked={!isOff}
          onChange={on => setSetting(slotKey(slot, 'off'), !on)}
        />
        <strong>{title}</strong>
        <MoveButtons isFirst={slot === 1} isLast={isLast} onMove={onMove} />
        <IconButton icon="trash" label={translate('מחק הודעה')} onClick={onDelete} />
      </div>

      <TextField label={title} value={text} onChange={write('')} maxLength={longestText} rows={2}>
        <ButtonRow>
          {snippets().map(([label, snippet]) => (
            <Button key={snippet} size="sm" variant="ghost" onClick={() => add(snippet)}>
              {label}
            </Button>
          ))}
          <small className="muted" dir="ltr">
            {text.length}/{longestText}
          </small>
        </ButtonRow>
      </TextField>
      <div className="an-message-row">
        <TextField
          label={translate('אייקון')}
          value={read('icon')}
          // By what people see as one: a limit on characters would cut a flag in two.
          onChange={typed => write('icon')(graphemesOf(typed).slice(0, mostIcons).join(''))}
          placeholder="⭐"
        />
        <TextField
          label={translate('פקודה בצ׳אט')}
          hint={translate('צופה שכותב אותה מקפיץ את ההודעה')}
          value={read('cmd')}
          onChange={write('cmd')}
          placeholder="!discord"
          maxLength={40}
        />
      </div>
      <TextField
        label={translate('קוד QR (לא חובה)')}
        hint={translate('קישור או @שם. מוצג ליד ההודעה')}
        value={read('qr')}
        onChange={write('qr')}
        placeholder="discord.gg/my-server"
        maxLength={200}
        dir="ltr"
      />
      <ButtonRow>
        <Button size="sm" icon="play" disabled={isOff || !text.trim()} onClick={() => showNow(panel, slot)}>
          {translate('הצג עכשיו בשידור')}
        </Button>
      </ButtonRow>
    </div>
  );
}

/** Overlays show messages as they are stored: the streamer has to know that what was just typed isn't yet. */
function showNow({ widget, data }: SettingsPanelProps, slot: number): void {
  // `storedSlot` builds its message with `announceSlots` as well, so both sides are trimmed alike
  // and have their properties in the same order, which the comparison as JSON depends on. 'Hi '
  // typed over a stored 'Hi' therefore counts as saved.
  const typed = announceSlots(widget.settings).find(message => message.slot === slot);
  // A message missing on both sides doesn't pass: null becomes the string 'null', while undefined
  // stays undefined. Only the slot is sent, not the text, so the two have to agree beforehand.
  if (JSON.stringify(storedSlot(data, widget.id, slot)) === JSON.stringify(typed))
    void sendFeedAction('show', { widgetId: widget.id, slot });
  else toast.error(translate('ההודעה עוד לא נשמרה. שמור אותה ונסה שוב.'));
}
