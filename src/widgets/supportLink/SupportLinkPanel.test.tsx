// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import SupportLinkPanel from './SupportLinkPanel';

it('offers only what the chosen design and icon make use of, and leaves an emptied title empty', async () => {
  // Starts from empty settings, so the title seen first is the fallback, and the 180 seen later
  // comes from the settings table.
  const panel = await hostPanel(props => <SupportLinkPanel {...props} />, 'supportLink', {});
  expect(panel.find('כותרת')!.value).toBe('תמכו בשידור');
  expect(panel.find('כל כמה זמן מופיע')).toBeNull();
  await panel.press('קופץ מדי פעם');
  expect(panel.find('כל כמה זמן מופיע')!.value).toBe('180');
  expect(panel.page.textContent).not.toContain('PayPal');
  await panel.press('לפי השירות');
  expect(panel.page.textContent).toContain('PayPal');
  await panel.fill('כותרת', '');
  expect(panel.find('כותרת')!.value).toBe('');
  // Showing a fallback writes nothing: just the two presses and the emptied title are recorded, in
  // the order in which they happened.
  expect(panel.writes).toEqual(['design=pop', 'icon=auto', 'title=*']);
});
