import { tellSaved } from '@/core/forms/tellSaved';
import { confirm } from '@/core/kit/windows/confirm';
import { goalValue } from '@/core/model/goals/goalValue';
import type { LiveState } from '@/core/model/live/live';
import { numberOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { linkWidget, upsertLinkWidget } from '@/core/model/widgets/widgetLinks';
import { saveSection } from '@/core/saving/sectionSaver';

/** The goal as it counts on from what there is by now. In the next stream it counts everything again. */
export function goalFromNow(
  widget: WidgetRecord,
  { stats, games }: Pick<LiveState, 'stats' | 'games'>,
): WidgetRecord {
  const { settings } = widget;
  const { startedAt } = stats;
  const before = settings.offsetStream === startedAt ? numberOr(settings.offset, 0) : 0;
  const offset = goalValue(widget, stats, games) + before;
  return { ...widget, settings: { ...settings, offset, offsetStream: startedAt } };
}

/** Lets the goal of a link count from 0; the stream's own figures stay. */
export async function resetGoal(linkKey: string, readLive: () => LiveState): Promise<void> {
  const sure = await confirm({
    title: translate('לאפס את היעד ל-0?'),
    body: translate('הספירה של היעד תתחיל מאפס. הסטטיסטיקה של השידור לא משתנה.'),
    confirmLabel: translate('אפס'),
    danger: true,
  });
  if (!sure) return;
  // Likes have come while the question stood there.
  const live = readLive();
  const result = await saveSection('links', links => {
    const widget = linkWidget({ links }, linkKey);
    return widget ? upsertLinkWidget({ links }, linkKey, goalFromNow(widget, live)) : links;
  });
  tellSaved(result, { done: translate('היעד אופס'), failure: translate('האיפוס נכשל. נסה שוב.') });
}
