/*
 * Renders one sound alert: a switch, its title, the name and loudness of its sound, and buttons
 * that try it out or delete it. Switching and deleting go through the shared `rules` list under
 * the rule's id, together with the texts for success and failure, while the test is sent straight
 * to the host. The row keeps no state of its own: what it shows follows from its two props.
 */
import { api } from '@/core/host/api';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Switch } from '@/core/kit/controls/Switch';
import { toast } from '@/core/kit/windows/toast';
import { FileName } from '@/core/media/FileName';
import { type MediaLibrary, mediaNameOf } from '@/core/media/library';
import type { AutomationRule } from '@/core/model/automations/automations';
import { isolatePlus } from '@/core/model/text/isolateLtr';
import { isolateSignedWords } from '@/core/model/text/textDirection';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { rules } from './savedRules';
import { soundAlertTitle, soundStepOf } from './soundAlertRules';

interface SoundAlertRowProps {
  rule: AutomationRule;
  library: MediaLibrary;
}

export function SoundAlertRow({ rule, library }: SoundAlertRowProps) {
  const { id, name, enabled } = rule;
  // Undefined when the rule has no actions, and a step of another type when none of them is a
  // sound. The address and the volume are therefore looked at separately below: a step without an
  // address shows "no sound" but still its volume, where 0.4 reads as 40%.
  const step = soundStepOf(rule);
  const url = step?.url ?? '';

  const toggle = (on: boolean) =>
    rules.change(
      id,
      { enabled: on },
      {
        done: on ? translate('התראת הצליל הופעלה') : translate('התראת הצליל כובתה'),
        failure: translate('השמירה נכשלה'),
      },
    );
  const play = async () => {
    const { ok, message, away } = await api.testAutomation(id);
    // An answer can be ok and still carry a message, which is then shown as an error instead of
    // the success text. With `away` set, the message gives way to the general text.
    if (ok && !message) toast(translate('מתנגן בשידור'));
    else toast.error((!away && message) || translate('הבדיקה נכשלה'));
  };
  // The second pair of texts is for the undo, which can succeed or fail apart from the deletion
  // itself.
  const remove = () =>
    rules.remove(id, {
      done: translate('התראת הצליל נמחקה'),
      failure: translate('המחיקה נכשלה'),
      undo: { done: translate('התראת הצליל הוחזרה'), failure: translate('ההחזרה נכשלה') },
    });

  return (
    <li className="sound-alert" data-off={enabled ? undefined : ''}>
      <Switch
        checked={enabled}
        onChange={on => void toggle(on)}
        label={translate('התראת צליל פעילה: {0}', name)}
      />
      <div className="sound-alert-text">
        <strong>{isolatePlus(isolateSignedWords(soundAlertTitle(rule), currentLanguage().dir))}</strong>
        <span className="muted small">
          <bdi className="cut">
            {url ? <FileName name={mediaNameOf(url, library)} /> : translate('אין צליל')}
          </bdi>
          {step && (
            <>
              {' · '}
              <span className="ltr">{Math.round(step.volume * 100)}%</span>
            </>
          )}
        </span>
      </div>
      <IconButton icon="play" label={translate('נגן בשידור: {0}', name)} onClick={() => void play()} />
      <IconButton icon="trash" label={translate('מחק: {0}', name)} onClick={() => void remove()} />
    </li>
  );
}
