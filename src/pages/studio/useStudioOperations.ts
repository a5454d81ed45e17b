/*
 * Holds the selection and the id under rename, and turns what is done to widgets into functions
 * from one document to the next, which go through commit. An edit therefore works on the document
 * that commit hands it, not on one captured at render. duplicate and remove carry results out of
 * that function in a local variable and read them as soon as commit returns, so commit has to run
 * the function before it returns.
 */
import { useMemo, useState } from 'react';
import { toast } from '@/core/kit/windows/toast';
import type { Axis } from '@/core/model/studio/arrange';
import {
  centerWidgets,
  duplicateWidgets,
  fillCanvas,
  isLocked,
  moveWidgets,
  moveWidgetTo,
  type RemovedWidget,
  removeWidgets,
  reorderWidget,
  restoreWidgets,
  type StackMove,
  stackWidgets,
  updateWidgets,
} from '@/core/model/studio/studioDoc';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { Orientation, WidgetRecord } from '@/core/model/widgets/widget';
import type { Commit, DropPlace, LayerAction } from './contract';
import { shownName } from './shownName';

type Ids = string[];

/** What the page does with widgets, and which of them are selected. */
export function useStudioOperations(commit: Commit, orientation: Orientation) {
  const [selection, setSelection] = useState<Ids>([]);
  // Null while nothing is being renamed. Giving the new name does not reset it: endRename or clear
  // does.
  const [renameId, setRenameId] = useState<string | null>(null);

  // The functions keep their identity until commit or orientation changes. Selection is not a
  // dependency because it is only changed through its setter, from the latest value.
  const operations = useMemo(() => {
    const update = (ids: Ids, change: (widget: WidgetRecord) => WidgetRecord) =>
      commit(doc => updateWidgets(doc, ids, change));

    const duplicate = (ids: Ids) => {
      let copies: Ids = [];
      commit(doc => {
        const copied = duplicateWidgets(doc, ids, orientation);
        copies = copied.ids;
        return copied.doc;
      });
      // An edit that copied nothing leaves the old selection in place.
      if (copies.length > 0) setSelection(copies);
    };

    const remove = (ids: Ids) => {
      let removed: RemovedWidget[] = [];
      commit(doc => {
        const rest = removeWidgets(doc, ids);
        removed = rest.removed;
        return rest.doc;
      });
      const [first, ...others] = removed;
      if (!first) return;
      setSelection(now => now.filter(id => !ids.includes(id)));
      // Undo restores the records caught at removal and selects them, replacing whatever was
      // selected since.
      const bringBack = () => {
        commit(doc => restoreWidgets(doc, removed));
        setSelection(removed.map(({ widget }) => widget.id));
      };
      const told =
        others.length === 0
          ? translate('"{0}" נמחק', isolateText(shownName(first.widget)))
          : translate('{0} רכיבים נמחקו', removed.length);
      toast(told, { action: { label: translate('בטל'), run: bringBack } });
    };

    const actOnLayer = (id: string, action: LayerAction) => {
      switch (action) {
        case 'rename':
          setSelection([id]);
          setRenameId(id);
          break;
        case 'duplicate':
          duplicate([id]);
          break;
        case 'delete':
          remove([id]);
          break;
        case 'visible':
          update([id], widget => ({ ...widget, visible: !widget.visible }));
          break;
        case 'lock':
          update([id], widget => ({
            ...widget,
            settings: { ...widget.settings, locked: !isLocked(widget) },
          }));
          break;
        default:
          // The remaining actions are moves within the order and reach reorderWidget as they are;
          // a new LayerAction without its own case would land here too.
          commit(doc => reorderWidget(doc, id, action));
      }
    };

    return {
      setSelection,
      select: (id: string, additive: boolean) =>
        setSelection(now => {
          // A plain pick replaces the selection. An additive one toggles: with [a, b], picking b
          // leaves [a], and picking c gives [a, b, c].
          if (!additive) return [id];
          return now.includes(id) ? now.filter(each => each !== id) : [...now, id];
        }),
      clear() {
        setSelection([]);
        setRenameId(null);
      },
      duplicate,
      remove,
      actOnLayer,
      rename: (id: string, name: string) => update([id], widget => ({ ...widget, name })),
      endRename: () => setRenameId(null),
      reorder: (id: string, target: string, place: DropPlace) =>
        commit(doc => {
          // The index is counted without the moved widget. With [a, b, c], placing a above c
          // searches [b, c], finds 1 and passes 2. A missing target, or the widget itself, gives
          // -1 and leaves the document as it is.
          const index = doc.widgets.filter(widget => widget.id !== id).findIndex(each => each.id === target);
          return index < 0 ? doc : moveWidgetTo(doc, id, place === 'above' ? index + 1 : index);
        }),
      center: (ids: Ids, axis: Axis) => commit(doc => centerWidgets(doc, ids, orientation, axis)),
      fill: (ids: Ids) => commit(doc => fillCanvas(doc, ids, orientation)),
      // The key leaves out dx and dy, so repeated nudges of the same ids in the same order and
      // orientation share it.
      nudge: (ids: Ids, dx: number, dy: number) =>
        commit(doc => moveWidgets(doc, ids, orientation, dx, dy), `nudge:${ids.join()}:${orientation}`),
      stack: (ids: Ids, mode: StackMove) => commit(doc => stackWidgets(doc, ids, mode)),
    };
  }, [commit, orientation]);

  return { selection, renameId, ...operations };
}
