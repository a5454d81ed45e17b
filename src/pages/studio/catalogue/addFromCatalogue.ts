/*
 * Adds a widget to the document through commit, tells so in a toast, and answers the new id.
 */
import { toast } from '@/core/kit/windows/toast';
import { addWidget } from '@/core/model/studio/studioDoc';
import { translate } from '@/core/model/text/translate';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import type { AddFromCatalogue } from '../contract';

export const addFromCatalogue: AddFromCatalogue = (commit, kind, preset) => {
  let id = '';
  commit(doc => {
    const added = addWidget(doc, kind, preset);
    // Carried out of the callback, so commit must run it before returning.
    id = added.id;
    return added.doc;
  });
  toast(translate('{0} נוסף לקנבס', (preset ?? widgetKindInfo()[kind]).name));
  return id;
};
