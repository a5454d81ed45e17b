import type { OperationResult } from '@/core/model/data/result';
import type { DeckButton } from '@/core/model/deck/deck';
import { buttonProblem, usualPictureSeconds } from '@/core/model/deck/deckButton';
import type { Playable } from '@/core/model/events/plays';
import { isImageFile } from '@/core/model/media/mediaNames';
import type { HostContext } from '../contract';

/** The phone waits four seconds, and would then know no reason. */
const longestMs = 3000;
/** What an automation calls may be slow to answer, and has been called all the same: a second press would call it twice. */
const longestRuleMs = 1000;

/** Answers when it has begun, or why it can't. */
export async function runButton(
  {
    player,
    services,
    data,
    stopping,
    clock,
    refuse,
  }: Pick<HostContext, 'player' | 'services' | 'data' | 'stopping' | 'clock' | 'refuse'>,
  button: DeckButton,
): Promise<OperationResult> {
  const problem = buttonProblem(button);
  if (problem) return { ok: false, message: problem };
  // A restored deck may name any address.
  const isFile = button.kind === 'media' || button.kind === 'sound';
  if (isFile && !(button.target.startsWith('/media/') && services.find('media')?.has(button.target)))
    return refuse('הקובץ כבר לא במדיה. בחר קובץ אחר.');
  // For an event that is no failure, but whoever presses a button waits for its sound.
  if (button.kind === 'sound' && !data.current.soundsEnabled) return refuse('הצלילים מושתקים');
  if (button.kind === 'stop') {
    stopping.stop();
    return { ok: true };
  }
  let cancel = () => {};
  const isRule = button.kind === 'automation';
  const tooLate = new Promise<OperationResult>(resolve => {
    cancel = clock.after(isRule ? longestRuleMs : longestMs, () =>
      resolve(
        isRule
          ? { ok: true }
          : button.kind === 'obs'
            ? refuse(
                'OBS לא עונה. ודא ש-OBS פתוח ושה-WebSocket מופעל (Tools \u200f← WebSocket Server Settings).',
              )
            : refuse('הפעולה נכשלה. נסה שוב.'),
      ),
    );
  });
  const answer = await Promise.race([player.play(playableOf(button, button.kind)), tooLate]);
  cancel();
  return answer;
}

function playableOf(
  { target, screen, volume, seconds }: DeckButton,
  kind: Exclude<DeckButton['kind'], 'stop'>,
): Playable {
  switch (kind) {
    case 'automation':
      return { what: 'rule', id: target, viewer: null };
    case 'vip':
      return { what: 'entrance', id: target };
    case 'media': {
      const duration = isImageFile(target) ? seconds || usualPictureSeconds : 0;
      return { what: 'clip', kind: 'media', screen, url: target, text: '', duration, volume };
    }
    case 'sound':
      return { what: 'sound', url: target, volume };
    case 'tts':
      return { what: 'speech', text: target };
    case 'obs':
      return { what: 'scene', scene: target };
    case 'wheel':
      return { what: 'spin', viewer: null };
    case 'timer':
      return { what: 'time', seconds };
  }
}
