/*
 * Lists one card for each slot from 1 up to the last one in use, and a button that fills the next
 * slot. Moves and deletions are worked out in the rules as a set of changed keys, which `apply`
 * hands over together. Typing goes from the card straight to the settings and only leaves its slot
 * number here.
 */
import { useState } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { translate } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { settingsSetter } from '@/overlay/editing/settingsReset';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { MessageCard } from './MessageCard';
import { announceSlotCount, listedSlots, removeSlot, slotKey, swapSlots } from './rules';

/** The messages one under another, to write, move and delete. */
export function MessageList(panel: SettingsPanelProps) {
  const { settings } = panel.widget;
  // The last message stays while it is written anew, also when its old text has just been deleted.
  const [written, setWritten] = useState(0);
  // Gaps are listed too: with only m1 and m3cmd filled this is 3, and slot 2 gets an empty card.
  const count = Math.max(listedSlots(settings), written);
  const applySettings = settingsSetter(panel);
  const apply = (change: WidgetSettings) => {
    // The number belongs to the order before the change. Kept after deleting slot 3 of 3, it would
    // leave an empty third card.
    setWritten(0);
    applySettings(change);
  };
  // The button writes to `count + 1`, and `announceSlots` reads no slot beyond the tenth.
  const isFull = count >= announceSlotCount;
  return (
    <>
      {Array.from({ length: count }, (_, index) => index + 1).map(slot => (
        <MessageCard
          key={slot}
          {...{ panel, slot }}
          isLast={slot === count}
          onWrite={() => setWritten(slot)}
          onMove={by => apply(swapSlots(settings, slot, slot + by))}
          onDelete={() => apply(removeSlot(settings, slot))}
        />
      ))}
      <ButtonRow>
        <Button
          size="sm"
          icon="plus"
          disabled={isFull}
          onClick={() => panel.setSetting(slotKey(count + 1), translate('הודעה חדשה'))}
        >
          {isFull ? translate('אפשר עד 10 הודעות') : translate('הודעה חדשה')}
        </Button>
      </ButtonRow>
    </>
  );
}
