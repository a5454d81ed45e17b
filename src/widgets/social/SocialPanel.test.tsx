// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { socialPlatforms } from './platforms';
import SocialPanel from './SocialPanel';

// Vitest lifts this above the imports, so the panel gets the empty Stage.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

it('asks for the words of a button only where an account has one, and gives all colours back', async () => {
  const panel = await hostPanel(props => <SocialPanel {...props} />, 'social', {
    theme: 'pill',
    tiktok: '@noa',
    c_x: '#123456',
  });
  // TikTok, Instagram and X share this placeholder; only TikTok has an account yet, hence one.
  expect(panel.page.querySelectorAll('[placeholder="עקבו"]')).toHaveLength(1);
  await panel.fill('X', '@noa');
  expect(panel.page.querySelectorAll('[placeholder="עקבו"]')).toHaveLength(2);
  expect(panel.find('צבע X')!.value).toBe('#123456');
  // Forgets the writes made by filling in X, so that the list below holds those of the reset
  // alone.
  panel.writes.length = 0;
  await panel.press('החזר את הצבעים המקוריים');
  expect(panel.writes).toEqual(socialPlatforms().map(({ key, color }) => `c_${key}=${color}`));
  expect(panel.find('צבע X')!.value).toBe('#e7e9ea');
});
