/*
 * Checks which open links linkUsage reports as drawn more than once or as also on the overlay, and
 * under which name.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { newWidget } from '@/core/model/widgets/newWidget';
import { linkUsage } from './linkUsage';

test('tells links that are drawn twice, by the names that the streamer gave them', () => {
  const data = defaultAppData();
  const widgets = [newWidget('alerts'), newWidget('goal'), { ...newWidget('timer'), visible: false }];
  data.profiles = [{ ...data.profiles[0]!, widgets }];
  data.links = [{ ...newWidget('alerts'), id: 'link-alerts', name: 'ההתראות שלי' }];
  // A link with settings of its own is another widget than the one on the overlay.
  const links = { alerts: 2, timer: 1, 'goal-likes': 1, 'unknown-one': 3, gone: 0 };
  // Only counts above 1 reach twice: alerts (2) and unknown-one (3), the latter under its own key.
  // The timer link stays out of alsoInLayout because its widget is hidden.
  expect(linkUsage({ portrait: 1, landscape: 0, links }, data)).toEqual({
    twice: ['ההתראות שלי', 'unknown-one'],
    alsoInLayout: ['ההתראות שלי'],
  });
  expect(linkUsage({ portrait: 0, landscape: 0, links }, data).alsoInLayout).toEqual([]);
});
