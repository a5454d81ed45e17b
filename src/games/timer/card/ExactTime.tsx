/*
 * Turns a written time into a `set` order for the clock. The text goes through `parseTimerInput`,
 * which gives seconds or null, and is checked against `longestSeconds` before `orderTimer` sends
 * it.
 */
import { useState } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import { formatDuration } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { longestSeconds } from '../play/clock';
import { parseTimerInput } from '../rules';
import { orderTimer } from './timerOrder';

/** Puts the clock to a time that the streamer writes. */
export function ExactTime() {
  const [typed, setTyped] = useState('');
  const set = () => {
    // The disabled button doesn't stop the Enter key, which also lands here with a blank field.
    if (!typed.trim()) return;
    const seconds = parseTimerInput(typed);
    // Refused text stays in the field, so that the streamer can correct it.
    if (seconds === null || seconds > longestSeconds) {
      toast.error(translate('לא הבנתי את הזמן. כתוב למשל 90 (דקות), 45:00 או 1:30:00'));
      return;
    }
    // The message wants milliseconds and the order seconds: 1:30:00 is 5400 for the order and
    // 5400000 for `formatDuration`.
    void orderTimer(translate('השעון הועמד על {0}', formatDuration(seconds * 1000)), 'set', seconds);
    setTyped('');
  };
  return (
    <div className="timer-exact">
      <TextInput
        dir="ltr"
        value={typed}
        onChange={setTyped}
        placeholder="1:30:00"
        label={translate('זמן מדויק')}
        onKeyDown={event => {
          if (event.key === 'Enter') set();
        }}
      />
      <Button icon="clock" disabled={!typed.trim()} onClick={set}>
        {translate('קבע זמן מדויק')}
      </Button>
    </div>
  );
}
