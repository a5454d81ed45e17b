import type { AppData } from '@/core/model/data/appData';
import './alerts.css';
import { isSoundAlert } from '@/core/model/automations/rule';
import { NewSoundAlert } from './NewSoundAlert';
import { SoundAlertList } from './SoundAlertList';

/** An event of the live room, and the sound that is played for it. */
export const SoundAlerts = ({ data }: { data: Pick<AppData, 'automations'> }) => (
  <div className="columns sound-alerts">
    <NewSoundAlert />
    <SoundAlertList alerts={data.automations.filter(isSoundAlert)} />
  </div>
);
