import type { WidgetRecord } from '@/core/model/widgets/widget';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';

/** A name may have been emptied on the way to another one; then it is what its kind is called. */
export const shownName = ({ name, kind }: Pick<WidgetRecord, 'name' | 'kind'>): string =>
  name.trim() ? name : widgetKindInfo()[kind].name;
