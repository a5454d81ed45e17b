import type { EventOutcome } from '@/core/model/events/events';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import type { HostContext } from '../contract';

/** Whoever tries out an event is told that it reaches a widget which viewers can see. */
export function noteReached(
  { services }: Pick<HostContext, 'services'>,
  outcome: EventOutcome,
  kind: WidgetKind,
  shows: (settings: WidgetSettings) => boolean = () => true,
): void {
  const { name } = widgetKindInfo()[kind];
  const widgets = services.find('pages')?.widgets(kind) ?? [];
  if (!outcome.games.includes(name) && widgets.some(({ settings }) => shows(settings)))
    outcome.games.push(name);
}
