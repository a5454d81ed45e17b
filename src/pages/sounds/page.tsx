/*
 * Draws the sounds page as three tabs: the media library, the sound board and the sound alerts.
 * The chosen tab goes through useStoredState, and only its panel is mounted, so what a panel holds
 * in its own React state is gone after a switch. The counts on the tabs come from the media files
 * and the automations, whichever tab is open.
 */
import { useEffect } from 'react';
import { useStoredState } from '@/core/browser/useStoredState';
import { Tabs } from '@/core/kit/controls/Tabs';
import { PageHeader } from '@/core/kit/PageHeader';
import { reloadMediaLibrary, useMediaLibrary } from '@/core/media/library';
import { MediaLibraryPanel } from '@/core/media/MediaLibraryPanel';
import { isSoundAlert } from '@/core/model/automations/rule';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { SoundAlerts } from './alerts/SoundAlerts';
import { SoundBoard } from './board/SoundBoard';
import './sounds.css';

/**
 * These ids must stay the same as those given to Tabs and those compared in the JSX below. With as
 * const they are literal types and not just strings.
 */
const tabs = ['library', 'board', 'alerts'] as const;

/** The streamer's media, and the quick ways from a sound to the stream. */
export default function Sounds({ data }: PageProps<'sounds'>) {
  const { automations, vips, audioOutput } = data;
  const [tab, setTab] = useStoredState('tavro.sounds.tab', 'library', tabs);
  const { files } = useMediaLibrary();
  // The files tell where they are used.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the host makes the list anew from what is saved there
  useEffect(() => {
    // Runs once on mount and again when either list is a new object. Nothing waits for the
    // promise: the page is drawn with the files it has until the library's hook gives others.
    void reloadMediaLibrary();
  }, [automations, vips]);

  return (
    <div className={tab === 'library' ? 'page page-fill sounds' : 'page sounds'}>
      <PageHeader
        compact
        title={translate('צלילים ומדיה')}
        description={translate(
          'כל הסרטונים, התמונות והצלילים של האפליקציה במקום אחד, לוח צלילים לשידור, והתראות צליל מהירות.',
        )}
      />
      <Tabs
        label={translate('אזורים במסך')}
        value={tab}
        onChange={setTab}
        tabs={[
          { id: 'library', label: translate('ספריית המדיה'), icon: 'folder', count: files.length },
          {
            id: 'board',
            label: translate('לוח צלילים'),
            icon: 'music',
            count: files.filter(({ kind }) => kind === 'audio').length,
          },
          {
            id: 'alerts',
            label: translate('התראות צליל'),
            icon: 'bell',
            count: automations.filter(isSoundAlert).length,
          },
        ]}
      />
      {tab === 'library' && (
        <section className="sounds-library">
          <MediaLibraryPanel mode="manage" accept="any" />
        </section>
      )}
      {tab === 'board' && <SoundBoard audioOutput={audioOutput} />}
      {tab === 'alerts' && <SoundAlerts data={data} />}
    </div>
  );
}
