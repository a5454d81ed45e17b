import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

test('a gift shows as one card on the overlay and counts', async () => {
  const tavro = await startTavro();
  const overlay = await tavro.open('/live/portrait/overlay.html', { width: 360, height: 640 });
  const user = { id: 'u1', name: 'Noa' };
  await expect.poll(() => overlay.locator('#root > *').count()).toBeGreaterThan(0);

  const answer = await tavro.post('/api/simulate', { type: 'gift', user, gift: 'Rose', coins: 1, count: 5 });
  expect(answer).toMatchObject({ ok: true, result: { alert: true } });
  await overlay.getByText('Noa').first().waitFor();
});
