import { test } from 'vitest';
import { startTavro } from './tavro.mjs';

test('a goal fills while likes arrive, passes its target, and follows its settings', async () => {
  const tavro = await startTavro();
  const like = count => tavro.post('/api/simulate', { type: 'like', user: { id: 'u1', name: 'Noa' }, count });
  const overlay = await tavro.open('/live/portrait/overlay.html', { width: 360, height: 640 });
  const alone = await tavro.open('/w/goal-likes', { width: 400, height: 200 });

  await like(370);
  await overlay.getByText('370 / 10,000').waitFor();
  await alone.getByText('370 / 10,000').waitFor();

  const { data } = await tavro.told('data');
  const [profile] = data.profiles;
  Object.assign(profile.widgets.find(({ kind }) => kind === 'goal').settings, {
    target: 1000,
    design: 'heartme',
  });
  await fetch(new URL(`/api/profiles/${profile.id}`, tavro.address), {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(profile),
  });
  await overlay.getByText('370 / 1,000').waitFor();

  // Who has just opened the overlay is spared the celebration.
  await overlay.waitForTimeout(2000);
  await like(750);
  await overlay.getByText(/GOAL!.*1,000/).waitFor();
  await overlay.getByText('1,120 / 2,000').waitFor();
});
