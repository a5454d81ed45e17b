import { useState } from 'react';
import type { Orientation, WidgetKind } from '@/core/model/widgets/widget';
import { useCanvasPrefs } from '@/core/studio/canvasPrefs';
import { translate } from '@/core/translator';
import type { PageProps } from '@/dashboard/pageContract';
import { Part } from './Part';
import './studio.css';
import { useStudioDoc } from './useStudioDoc';
import { useStudioOperations } from './useStudioOperations';

/** The streamer's canvas: where everything stands that viewers see. */
export default function Studio({ client, live, data }: PageProps<'studio'>) {
  const studio = useStudioDoc(client, data);
  const { profile, view } = studio;
  const [orientation, setOrientation] = useState<Orientation>('portrait');
  const [prefs, setPrefs] = useCanvasPrefs();
  const [zoom, setZoom] = useState(1);
  const [catalogueOpen, setCatalogueOpen] = useState(false);
  const {
    selection: selected,
    renameId,
    setSelection,
    ...run
  } = useStudioOperations(studio.commit, orientation);
  // A widget that is gone may come back by undo, and is selected again.
  const selection = selected.filter(id => view.widgets.some(widget => widget.id === id));

  if (!profile) return <p className="page">{translate('אין פרופיל')}</p>;

  const select = (id: string, additive: boolean) => {
    const others = selection.filter(each => each !== id);
    if (!additive) setSelection([id]);
    else setSelection(others.length < selection.length ? others : [...selection, id]);
  };
  const counts: Partial<Record<WidgetKind, number>> = {};
  for (const { kind } of view.widgets) counts[kind] = (counts[kind] ?? 0) + 1;

  return (
    <div className="page page-fill studio">
      <Part
        name="header/StudioHeader"
        profiles={data.profiles}
        profile={profile}
        orientation={orientation}
        onOrientation={setOrientation}
        presence={live.presence[orientation]}
      />
      <div className="studio-columns">
        <Part
          name="layers/LayersPanel"
          widgets={view.widgets}
          selection={selection}
          renameId={renameId}
          onSelect={select}
          onAction={run.actOnLayer}
          onRename={run.rename}
          onRenameDone={run.endRename}
          onReorder={run.reorder}
          onAdd={() => setCatalogueOpen(true)}
        />
        <section className="studio-middle" aria-label={translate('קנבס')}>
          <Part name="CanvasToolbar" {...{ prefs, setPrefs, zoom, setZoom }} />
          <Part name="canvas/StudioCanvas" />
          <Part name="testPanel/QuickTestPanel" data={data} />
        </section>
        <Part
          name="inspector/Inspector"
          doc={view}
          selection={selection}
          orientation={orientation}
          data={data}
          profileName={profile.name}
          commit={studio.commit}
          onSelection={setSelection}
          onDuplicate={run.duplicate}
          onDelete={run.remove}
        />
      </div>
      {catalogueOpen && (
        <Part
          name="catalogue/CatalogueDialog"
          client={client}
          theme={view.theme}
          wheelSegments={data.wheel.segments}
          counts={counts}
          onClose={() => setCatalogueOpen(false)}
          control={live.cloud?.config.catalogue}
        />
      )}
    </div>
  );
}
