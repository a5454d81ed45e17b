/*
 * Draws a button for each entry of a table of switches, and flips the matching setting when it is
 * pressed. An entry knows how to read its state from the data and how to save the opposite; the
 * button itself knows nothing of the single settings. What is drawn follows the live state, while
 * a press reads the newest state from the client, saves, and tells the outcome in a toast.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { toast } from '@/core/kit/windows/toast';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import type { AppData } from '@/core/model/data/appData';
import type { OperationResult } from '@/core/model/data/result';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';

/**
 * To add a switch, an entry in the table is enough, as long as isOn reads the same setting that
 * turn saves.
 */
interface QuickSwitch {
  id: string;
  label: string;
  icon: IconName;
  /**
   * Left out where the icon stays the same in both states.
   */
  iconOff?: IconName;
  isOn: (data: AppData) => boolean;
  /**
   * A refused save is expected as an answer with ok false, whose message is then shown.
   */
  turn: (on: boolean) => Promise<OperationResult>;
  nowOn: string;
  nowOff: string;
}

const switches: readonly QuickSwitch[] = [
  {
    id: 'auto',
    label: 'אקשנים',
    icon: 'zap',
    isOn: data => data.automationsEnabled,
    // The section is a single boolean, so the updater ignores the old value.
    turn: on => saveSection('automationsEnabled', () => on, { atOnce: true }),
    nowOn: 'האקשנים פעילים',
    nowOff: 'האקשנים כבויים',
  },
  {
    id: 'tts',
    label: 'הקראה¦short',
    icon: 'mic',
    isOn: data => data.tts.enabled,
    // This section holds more than the switch, so the other settings are copied from the value
    // that the saver passes in.
    turn: on => saveSection('tts', tts => ({ ...tts, enabled: on }), { atOnce: true }),
    nowOn: 'ההקראה פעילה',
    nowOff: 'ההקראה כבויה',
  },
  {
    id: 'sounds',
    label: 'צלילים',
    icon: 'volume',
    iconOff: 'volumeOff',
    isOn: data => data.soundsEnabled,
    turn: on => saveSection('soundsEnabled', () => on, { atOnce: true }),
    nowOn: 'הצלילים פעילים',
    nowOff: 'הצלילים מושתקים',
  },
];

/** What a streamer silences in a hurry. Drawn once there is data. */
export function QuickToggles({ client }: { client: LiveClient }) {
  return (
    <div className="topbar-toggles" role="group" aria-label={translate('מתגים מהירים')}>
      {switches.map(each => (
        <QuickToggle key={each.id} client={client} of={each} />
      ))}
    </div>
  );
}

function QuickToggle({ client, of }: { client: LiveClient; of: QuickSwitch }) {
  // Counts as off while there is no data, so isOn is never called with null.
  const on = useLive(client, state => state.data !== null && of.isOn(state.data));
  const label = translate(of.label);

  const turn = async () => {
    // Not what is drawn: a second press may come before the first shows.
    const { data } = client.getState();
    // With no data there is nothing to reverse, and the press does nothing.
    if (!data) return;
    // If the client already says off while the button is still drawn as on, this press turns it on
    // again, which is what two quick presses should add up to.
    const next = !of.isOn(data);
    const { ok, message } = await of.turn(next);
    // The toast names the state this press asked for, even if another press has changed the
    // setting since.
    if (ok) toast(next ? of.nowOn : of.nowOff);
    else toast.error(message ?? translate('השמירה נכשלה. נסה שוב.'));
  };

  const hint = on ? translate('פועל, לחץ לכיבוי') : translate('כבוי, לחץ להפעלה');
  return (
    <button
      type="button"
      className="topbar-toggle"
      aria-pressed={on}
      data-tip={`${label}: ${hint}`}
      data-tip-pos="below"
      onClick={() => void turn()}
    >
      <Icon name={on ? of.icon : (of.iconOff ?? of.icon)} size={18} />
      <span className="topbar-toggle-label">{label}</span>
    </button>
  );
}
