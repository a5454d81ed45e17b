/*
 * Draws the console and the screen links with made-up data, in a narrow column. The feed pairs the
 * gallery's hard names with long and short rule titles, and a second console with the initial live
 * state follows.
 */
import '@/core/kit/base.css';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { newAutomation } from '@/core/model/data/newRecords';
import type { FeedItem, LiveEvent } from '@/core/model/events/events';
import { hardPeople } from '@/gallery/people';
import { AlertConsole } from './AlertConsole';
import { ScreenLinks } from './ScreenLinks';

const rule = { ...newAutomation(), name: 'תודה ענקית לכל מי ששלח אריה' };
const data = { ...defaultAppData(), automations: [rule] };

const feed = hardPeople.map((user, id): FeedItem => {
  const event: LiveEvent =
    id % 2 ? { type: 'follow', user } : { type: 'gift', user, gift: 'Lion', coins: 29_999, count: 1 };
  // Takes turns by index: one long title, the same with two more rules (shown as +2), and a title
  // that `data` has no rule for.
  const automations = [[rule.name], [rule.name, 'b', 'c'], ['Thank you']][id % 3]!;
  return { id, at: Date.UTC(2024, 1, 1, 20, 15, id), event, fired: { automations, vips: [] } };
});
const live = {
  ...initialLiveState,
  feed,
  presence: { portrait: 0, landscape: 0, links: { 'screen-2': 1 } },
};

/** As wide as the column beside the rules. */
export const Column = () => (
  <div className="stack" style={{ width: 330, padding: 10 }}>
    <AlertConsole live={live} data={data} />
    <ScreenLinks live={live} data={data} />
    <AlertConsole live={initialLiveState} data={data} />
  </div>
);
