import { useEffect } from 'react';
import { PageHeader } from '@/core/kit/PageHeader';
import { reloadMediaLibrary } from '@/core/media/library';
import { MediaLibraryPanel } from '@/core/media/MediaLibraryPanel';
import { translate } from '@/core/translator';
import type { PageProps } from '@/dashboard/pageContract';
import './sounds.css';

export default function Sounds({ data }: PageProps<'sounds'>) {
  // The files tell where they are used, which changes with what is saved elsewhere.
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new record of the data is a change
  useEffect(() => {
    void reloadMediaLibrary();
  }, [data]);
  return (
    <div className="page sounds-page">
      <PageHeader compact title={translate('ספריית המדיה')} />
      <section className="sounds-library">
        <MediaLibraryPanel mode="manage" accept="any" />
      </section>
    </div>
  );
}
