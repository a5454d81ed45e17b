import type { AutomationAction } from '@/core/model/automations/automations';
import { readKeys } from '@/core/model/automations/keySequence';
import type { ActionType } from '@/core/model/automations/steps';
import { defaultActionOf } from '@/core/model/data/newRecords';
import { clampNumber } from '@/core/model/text/format';
import { cutText, isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { leadsHome } from '../images/publicAddress';
import { type Fields, fieldsOf } from './fields';
import { isWebAddress, mediaIn } from './foreignMedia';
import type { ForeignStep } from './foreignSetup';

const longestText = 5000;
const longestKeys = 300;

/** From 0 to 1; an export may count to 100. */
export function volumeOf(fields: Fields, usual: number): number {
  const volume = fields.number('volume', 'mediavolume', 'soundvolume', 'audiovolume');
  return volume === null ? usual : clampNumber(volume > 1 ? volume / 100 : volume, usual, 0, 1);
}

/** The steps of one action, in the order in which they are seen and heard. `leaveOut` is told what can't come along. */
export function readSteps(source: unknown, name: string, leaveOut: (reason: string) => void): ForeignStep[] {
  const fields = fieldsOf(source);
  const shared = {
    screen: clampNumber(Math.round(fields.number('screen', 'overlayscreen', 'screenid') ?? 1), 1, 1, 8),
    duration: clampNumber(secondsOf(fields.number('duration', 'durationseconds', 'displaytime')), 0, 0, 600),
  };
  const steps: ForeignStep[] = mediaIn(source, name).map(media => {
    const action = defaultActionOf(media.kind === 'audio' ? 'sound' : 'media');
    return { action: { ...action, ...shared, volume: volumeOf(fields, action.volume) }, media };
  });
  const add = (type: ActionType, change: Partial<AutomationAction>) =>
    steps.push({ action: { ...defaultActionOf(type), ...change } });

  const text = (...names: string[]) => cutText(fields.text(...names), longestText);
  const shown = text('alerttext', 'alertmessage', 'overlaytext', 'screentext', 'text', 'message');
  if (shown) add('alert', { ...shared, duration: shared.duration || 6, text: shown });
  const spoken = text('ttstext', 'speechtext', 'speech', 'readtext', 'texttospeech', 'tts');
  if (spoken) add('tts', { text: spoken });
  const written = text('chatmessage', 'botmessage', 'chattext', 'sendchat');
  if (written) add('chat', { text: written });
  const keys = fields.text('keystrokes', 'keystroke', 'keys', 'keypress', 'hotkey');
  if (keys && keys.length <= longestKeys && readKeys(keys).length > 0) add('keys', { keys });
  const scene = fields.text('obsscene', 'scene', 'scenename');
  if (scene && scene.length <= 300) add('obs_scene', { scene });
  const points = Math.round(fields.number('points', 'pointschange', 'addpoints') ?? 0);
  if (points) add('points', { points: clampNumber(points, 0, -1_000_000, 1_000_000) });
  const seconds = Math.round(fields.number('timerseconds', 'subathonseconds', 'addseconds') ?? 0);
  if (seconds) add('timer', { seconds: clampNumber(seconds, 0, -3600, 3600) });

  const webhook = fieldsOf(fields.any('webhook'));
  const address = fields.text('webhookurl', 'webhookaddress', 'webhook') || webhook.text('url', 'address');
  if (isWebAddress(address) && address.length <= longestText) {
    const method = fields.text('webhookmethod', 'method') || webhook.text('method');
    if (!leadsHome(address)) add('webhook', { url: address, method: /get/i.test(method) ? 'GET' : 'POST' });
    else
      leaveOut(
        translate(
          '{0}: Webhook לתוכנה במחשב הזה לא מיובא מקובץ. הוסף אותו בעצמך באוטומציה.',
          isolateText(name),
        ),
      );
  }
  return steps;
}

/** Longer than any clip may be shown, so it must be milliseconds. */
const secondsOf = (duration: number | null): number =>
  duration !== null && duration > 600 ? duration / 1000 : (duration ?? 0);
