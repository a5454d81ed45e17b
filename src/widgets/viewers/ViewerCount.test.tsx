// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { hostView } from '@/overlay/testing/hostView';
import ViewerCount from './ViewerCount';

// The word follows the figure only while the title equals the usual one, so 84 and 1 differ, but a
// title of one's own stays plural after 1.
test('the usual title follows its figure, and another one stays as it is', () => {
  const { page, show } = hostView(ViewerCount, 'viewers', { stats: { viewers: 84 } });
  expect(page.textContent).toBe('84 צופים');
  show({ stats: { viewers: 1 } });
  expect(page.textContent).toBe('1 צופה');
  show({ settings: { title: 'לייקים' } });
  expect(page.textContent).toBe('1 לייקים');
});
