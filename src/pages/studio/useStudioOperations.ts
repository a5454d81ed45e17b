import { useMemo, useState } from 'react';
import { toast } from '@/core/kit/toast';
import type { Axis } from '@/core/model/studio/arrange';
import * as docs from '@/core/model/studio/studioDoc';
import { translate } from '@/core/model/text/translate';
import type { Orientation } from '@/core/model/widgets/widget';
import type { Commit, DropPlace, LayerAction } from './contract';

type Ids = string[];

/** What the page does with widgets, and which of them are selected. */
export function useStudioOperations(commit: Commit, orientation: Orientation) {
  const [selection, setSelection] = useState<Ids>([]);
  const [renameId, setRenameId] = useState<string | null>(null);
  const operations = useMemo(() => {
    const duplicate = (ids: Ids) => {
      let copies: Ids = [];
      commit(doc => {
        const copied = docs.duplicateWidgets(doc, ids, orientation);
        copies = copied.ids;
        return copied.doc;
      });
      if (copies.length > 0) setSelection(copies);
    };

    const remove = (ids: Ids) => {
      let removed: docs.RemovedWidget[] = [];
      commit(doc => {
        const rest = docs.removeWidgets(doc, ids);
        removed = rest.removed;
        return rest.doc;
      });
      const [first, ...others] = removed;
      if (!first) return;
      setSelection(now => now.filter(id => !ids.includes(id)));
      const text =
        others.length === 0
          ? translate('"{0}" נמחק', first.widget.name)
          : translate('{0} רכיבים נמחקו', removed.length);
      const bringBack = () => {
        commit(doc => docs.restoreWidgets(doc, removed));
        setSelection(removed.map(({ widget }) => widget.id));
      };
      toast(text, { action: { label: translate('בטל'), run: bringBack } });
    };

    const actOnLayer = (id: string, action: LayerAction) => {
      const update = (change: Parameters<typeof docs.updateWidgets>[2]) =>
        commit(doc => docs.updateWidgets(doc, [id], change));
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
          update(widget => ({ ...widget, visible: !widget.visible }));
          break;
        case 'lock':
          update(widget => ({
            ...widget,
            settings: { ...widget.settings, locked: !docs.isLocked(widget) },
          }));
          break;
        default:
          commit(doc => docs.reorderWidget(doc, id, action));
      }
    };

    return {
      setSelection,
      duplicate,
      remove,
      actOnLayer,
      rename: (id: string, name: string) =>
        commit(doc => docs.updateWidgets(doc, [id], widget => ({ ...widget, name }))),
      endRename: () => setRenameId(null),
      reorder: (id: string, target: string, place: DropPlace) =>
        commit(doc => {
          const index = doc.widgets.filter(widget => widget.id !== id).findIndex(each => each.id === target);
          return index < 0 ? doc : docs.moveWidgetTo(doc, id, place === 'above' ? index + 1 : index);
        }),
      center: (ids: Ids, axis: Axis) => commit(doc => docs.centerWidgets(doc, ids, orientation, axis)),
      fill: (ids: Ids) => commit(doc => docs.fillCanvas(doc, ids, orientation)),
    };
  }, [commit, orientation]);
  return { selection, renameId, ...operations };
}
