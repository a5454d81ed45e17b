import type { Profile } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { saveProfile } from '@/core/saving/profileSaver';
import { severalOf } from './rates';

/** What a ranking by points is called on the stream. `unit` is the points' name without a number before it. */
export const boardTitle = (unit: string): string => translate('טופ {0}', unit);

/** Rankings by points take the points' new name, unless the streamer has given them a title of their own. */
export async function renameBoards(profiles: readonly Profile[], before: string, now: string): Promise<void> {
  const rename = (widget: WidgetRecord) => withUnit(widget, before, now);
  const concerned = profiles.filter(({ widgets }) => widgets.some(widget => rename(widget) !== widget));
  await Promise.all(
    concerned.map(({ id }) =>
      saveProfile(id, profile => ({ ...profile, widgets: profile.widgets.map(rename) })),
    ),
  );
}

/** The very same widget where there is nothing to rename. */
export function withUnit(widget: WidgetRecord, before: string, now: string): WidgetRecord {
  const { kind, settings } = widget;
  const given = [boardTitle(severalOf(before)), translate('טופ נקודות')];
  return kind === 'leaderboard' && settings.metric === 'points' && given.includes(String(settings.title))
    ? { ...widget, settings: { ...settings, title: boardTitle(severalOf(now)) } }
    : widget;
}
