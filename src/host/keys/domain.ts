import { readKeys } from '@/core/model/automations/keySequence';
import { isolateText } from '@/core/model/text/textDirection';
import type { HostContext } from '../contract';
import { appleScript } from './appleScript';
import { characterOf, namedKeyOf } from './namedKeys';
import type { KeySystem } from './system';
import { windowsKeys } from './windowsKeys';
import { xdotool } from './xdotool';

/** A crowd can order faster than keys can be pressed, and nobody wants them to go on after the stream. */
const mostWaiting = 30;

const systemHere = (): KeySystem => {
  if (process.platform === 'win32') return windowsKeys();
  return process.platform === 'darwin' ? appleScript : xdotool;
};

/** Presses keys in the window that is in front, one sequence after the other. */
export default function keys({ player, refuse, stopping, log }: HostContext) {
  const system = systemHere();
  let last: Promise<unknown> = Promise.resolve();
  let waiting = 0;
  /** Rises when the streamer stops everything: what was ordered before is no longer wanted. */
  let round = 0;
  stopping.onStop(() => {
    round++;
  });

  player.offer('keys', async ({ keys: sequence }) => {
    const presses = readKeys(sequence);
    if (presses.length === 0) return refuse('אין מקש להקיש עליו.');
    const unknown = presses.find(press => !namedKeyOf(press) && characterOf(press) === null);
    if (unknown) return refuse('אין מקש בשם {0}.', isolateText(`{${unknown.key}}`));
    if (waiting >= mostWaiting) return refuse('יותר מדי הקשות מחכות בתור, אז ההקשה הזו לא נשלחה.');

    const ordered = round;
    waiting++;
    const turn = last.then(() => (ordered === round ? system.press(presses) : undefined));
    last = turn.catch(() => {});
    try {
      await turn;
      return { ok: true };
    } catch (error) {
      const isMissing = (error as NodeJS.ErrnoException).code === 'ENOENT';
      if (isMissing && process.platform === 'linux')
        return refuse('כדי להקיש על מקשים צריך להתקין במחשב את {0}.', 'xdotool');
      log.warn('Keys were not pressed', error);
      return refuse('המחשב לא נתן להקיש על המקש. ודא של-TAVRO מותר לשלוט במקלדת.');
    } finally {
      waiting--;
    }
  });

  return () => system.stop();
}
