/*
 * Joins the studio's parts around one document: layer list, canvas, toolbar, inspector and
 * catalogue are fed from it, and edits go back through studio.commit, directly or by way of the
 * operations in run. State outside the document, such as orientation, zoom and the open menu, is
 * kept here as well. Each drawing first drops what belonged to a former profile, then narrows the
 * selection to widgets that exist, and hands that selection to the keys and the panels.
 */
import { memo, useCallback, useDeferredValue, useMemo, useState } from 'react';
import { Failsafe } from '@/core/browser/Failsafe';
import type { Axis } from '@/core/model/studio/arrange';
import { translate } from '@/core/model/text/translate';
import type { Orientation, WidgetKind } from '@/core/model/widgets/widget';
import type { WidgetPreset } from '@/core/model/widgets/widgetCatalogue';
import { useCanvasPrefs } from '@/core/studio/canvasPrefs';
import type { PageProps } from '@/dashboard/pageContract';
import { StudioCanvas } from './canvas/StudioCanvas';
import { addFromCatalogue } from './catalogue/addFromCatalogue';
import { CatalogueDialog } from './catalogue/CatalogueDialog';
import { useCatalogueFonts } from './catalogue/useCatalogueFonts';
import type { InspectorProps } from './contract';
import { copyOverlayLink } from './header/copyOverlayLink';
import { StudioHeader } from './header/StudioHeader';
import { Inspector } from './inspector/Inspector';
import { LayerMenu } from './layers/LayerMenu';
import { LayersPanel } from './layers/LayersPanel';
import { useProfileCommands } from './profiles/useProfileCommands';
import { StudioContextMenu } from './StudioContextMenu';
import { shownName } from './shownName';
import './studio.css';
import { QuickTestPanel } from './testPanel/QuickTestPanel';
import { CanvasToolbar } from './toolbar/CanvasToolbar';
import { useStudioDoc } from './useStudioDoc';
import { useStudioKeys } from './useStudioKeys';
import { useStudioOperations } from './useStudioOperations';

/** The page is drawn at each step of a drag, and most of it stays as it was. */
const Header = memo(StudioHeader);
const Layers = memo(LayersPanel);
const QuickTests = memo(QuickTestPanel);
const InspectorPanel = memo(Inspector);

/** The streamer's canvas: where everything stands that viewers see. */
export default function Studio({ client, live, data }: PageProps<'studio'>) {
  const studio = useStudioDoc(client, data);
  // view differs from doc while something is dragged; the inspector shows view, while the
  // selection and the layers go by doc.
  const { profile, view, doc } = studio;
  const [orientation, setOrientation] = useState<Orientation>('portrait');
  const [prefs, setPrefs] = useCanvasPrefs();
  const [zoom, setZoom] = useState(1);
  const [catalogueOpen, setCatalogueOpen] = useState(false);
  const [menu, setMenu] = useState<{ id: string; x: number; y: number } | null>(null);
  const run = useStudioOperations(studio.commit, orientation);
  const profiles = useProfileCommands(studio, data);

  // The profile that the selection and the menu belong to.
  const [shownProfile, setShownProfile] = useState(profile?.id);
  // State set during drawing makes React draw again before the children see the old selection. The
  // test is false by then, which ends the loop.
  if (profile && profile.id !== shownProfile) {
    setShownProfile(profile.id);
    run.clear();
    setMenu(null);
  }

  // A widget that is gone may come back by undo, and is selected again.
  const selection = useMemo(() => {
    const there = run.selection.filter(id => doc.widgets.some(widget => widget.id === id));
    // The same array when nobody is missing: a new one at each change of the document would redraw
    // the panels that depend on it for nothing.
    return there.length === run.selection.length ? run.selection : there;
  }, [run.selection, doc.widgets]);

  useStudioKeys({
    hasSelection: selection.length > 0,
    zoom,
    onZoom: setZoom,
    undo: studio.undo,
    redo: studio.redo,
    // Leaves hidden widgets out, so that a delete or nudge that follows doesn't touch them.
    selectAll: () => run.setSelection(doc.widgets.filter(({ visible }) => visible).map(({ id }) => id)),
    deselect: () => run.setSelection([]),
    duplicate: () => run.duplicate(selection),
    remove: () => run.remove(selection),
    stack: mode => run.stack(selection, mode),
    nudge: (dx, dy) => run.nudge(selection, dx, dy),
  });

  // How many widgets there are of each kind; a kind without any has no entry rather than 0.
  const counts = useMemo(() => {
    const numbers: Partial<Record<WidgetKind, number>> = {};
    for (const { kind } of doc.widgets) numbers[kind] = (numbers[kind] ?? 0) + 1;
    return numbers;
  }, [doc.widgets]);
  useCatalogueFonts();
  // Layers is a memo and would be drawn at each step of a drag if this were a new function each
  // time.
  const openCatalogue = useCallback(() => setCatalogueOpen(true), []);
  const openMenu = useCallback((id: string, x: number, y: number) => setMenu({ id, x, y }), []);
  const copyLink = useCallback(() => void copyOverlayLink(orientation), [orientation]);
  // Changes with the selection, which it closes over; a stale one would center the widgets that
  // were selected before.
  const center = useCallback((axis: Axis) => run.center(selection, axis), [run.center, selection]);
  const fill = useCallback(() => run.fill(selection), [run.fill, selection]);

  // Stands after the last hook, as React needs the same hooks at each drawing; from here on
  // profile is there.
  if (!profile) return <p className="page">{translate('אין פרופיל')}</p>;

  const add = (kind: WidgetKind, preset?: WidgetPreset) => {
    // The new widget becomes the whole selection. Its id is filtered out of selection above until
    // the document has it.
    run.setSelection([addFromCatalogue(studio.commit, kind, preset)]);
    setCatalogueOpen(false);
  };
  // menu holds an id and not the widget, so the item texts follow the widget's present state, and
  // the menu goes once the widget is deleted.
  const inMenu = menu && doc.widgets.find(({ id }) => id === menu.id);
  const closeMenu = () => setMenu(null);
  return (
    <div className="page page-fill studio">
      <Header
        profiles={data.profiles}
        profile={profile}
        orientation={orientation}
        onOrientation={setOrientation}
        presence={live.presence[orientation]}
        onCopy={copyLink}
        onSwitch={profiles.onSwitch}
        onCreate={profiles.onCreate}
        onRename={profiles.onRename}
        onDuplicate={profiles.onDuplicate}
        onDelete={profiles.onDelete}
      />
      <div className="studio-columns">
        <Layers
          widgets={doc.widgets}
          selection={selection}
          renameId={run.renameId}
          onSelect={run.select}
          onAction={run.actOnLayer}
          onRename={run.rename}
          onRenameDone={run.endRename}
          onReorder={run.reorder}
          onAdd={openCatalogue}
        />
        <section className="studio-middle" aria-label={translate('קנבס')}>
          <CanvasToolbar
            canUndo={studio.canUndo}
            canRedo={studio.canRedo}
            onUndo={studio.undo}
            onRedo={studio.redo}
            zoom={zoom}
            onZoom={setZoom}
            prefs={prefs}
            onPrefs={setPrefs}
            hasSelection={selection.length > 0}
            onCenter={center}
            onFill={fill}
            orientation={orientation}
            saveState={studio.saveState}
          />
          <StudioCanvas
            studio={studio}
            orientation={orientation}
            selection={selection}
            onSelection={run.setSelection}
            prefs={prefs}
            zoom={zoom}
            onZoom={setZoom}
            client={client}
            data={data}
            onContextMenu={openMenu}
          />
          <QuickTests data={data} />
        </section>
        <InspectorColumn
          doc={view}
          isDragged={view !== doc}
          selection={selection}
          orientation={orientation}
          data={data}
          profileName={profile.name}
          commit={studio.commit}
          onSelection={run.setSelection}
          onDuplicate={run.duplicate}
          onDelete={run.remove}
        />
      </div>
      {inMenu && (
        <StudioContextMenu
          key={inMenu.id}
          label={translate('פעולות: {0}', shownName(inMenu))}
          x={menu.x}
          y={menu.y}
          onClose={closeMenu}
        >
          <LayerMenu
            widget={inMenu}
            onAction={action => run.actOnLayer(inMenu.id, action)}
            onClose={closeMenu}
          />
        </StudioContextMenu>
      )}
      {catalogueOpen && (
        <CatalogueDialog
          client={client}
          theme={view.theme}
          wheelSegments={data.wheel.segments}
          counts={counts}
          onAdd={add}
          onClose={() => setCatalogueOpen(false)}
          control={live.cloud?.config.catalogue}
        />
      )}
      {profiles.dialog}
    </div>
  );
}

/** Its figures follow a drag when there is time for them; a typed letter is there at once. */
function InspectorColumn({ doc, isDragged, ...props }: InspectorProps & { isDragged: boolean }) {
  // While a drag goes on, the urgent drawing gets the former document here, and the panel, a memo,
  // can be skipped; React draws it with the new one afterwards and drops that work if the next
  // step comes first. Outside a drag doc is passed directly, since a field whose value came late
  // would fall back to its old text for a moment.
  const later = useDeferredValue(doc);
  return (
    // A setting that it can't draw must not take the canvas along.
    <Failsafe retryOn={props.selection}>
      <InspectorPanel {...props} doc={isDragged ? later : doc} />
    </Failsafe>
  );
}
