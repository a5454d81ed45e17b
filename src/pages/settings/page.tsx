/*
 * Lays out the settings page as a header and a fixed row of cards. It keeps no state and saves
 * nothing itself: the app data, the live client and the on-air flag come in as props, and cards
 * receive only the pieces they work with. A card without props here gets nothing from this page
 * and has to find its own data.
 */
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { AccountCard } from './AccountCard';
import { ActivityCard } from './ActivityCard';
import { AudioOutputCard } from './AudioOutputCard';
import { BackupCard } from './BackupCard';
import { DataCard } from './DataCard';
import { ImportSection } from './ImportSection';
import { OverlayLinksCard } from './OverlayLinksCard';
import { ShortcutsCard } from './ShortcutsCard';
import { UpdateCard } from './UpdateCard';
import { WebControlCard } from './WebControlCard';
import './settings.css';

/** What is set up once, and then left alone. */
export default function Settings({ data, client, onAir }: PageProps<'settings'>) {
  // Only the settings section is taken out here. The audio output is a section of its own in the
  // app data and goes to its card directly.
  const { settings } = data;
  return (
    <div className="page settings">
      <PageHeader
        title={translate('הגדרות')}
        description={translate('החשבון, החיבור האוטומטי, ייבוא מ-TikFinity, השמע והלינקים.')}
      />
      <div className="settings-cards">
        <AccountCard settings={settings} />
        <OverlayLinksCard />
        <ImportSection client={client} />
        <AudioOutputCard output={data.audioOutput} />
        <UpdateCard onAir={onAir} />
        <WebControlCard client={client} allowed={settings.webControl} />
        <DataCard />
        <ActivityCard settings={settings} client={client} />
        <BackupCard />
        <ShortcutsCard />
      </div>
    </div>
  );
}
