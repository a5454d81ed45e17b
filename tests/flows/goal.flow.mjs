/*
 * Follows the like goal from simulated likes to the overlays. Likes are posted to the host, which
 * passes the numbers on to the open pages; settings are changed by reading the whole profile,
 * altering its goal widget in place and putting the profile back. The tests cover passing a
 * target, a reset from the dashboard, and the fitting of long numbers.
 */
import { expect, test } from 'vitest';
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
  // `find` returns the widget inside `profile`, so the change is already part of what is sent
  // below.
  Object.assign(profile.widgets.find(({ kind }) => kind === 'goal').settings, {
    target: 1000,
    design: 'heartme',
  });
  await fetch(new URL(`/api/profiles/${profile.id}`, tavro.address), {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(profile),
  });
  // A new target leaves the likes alone: 370 stays, out of 1,000 now.
  await overlay.getByText('370 / 1,000').waitFor();

  // Who has just opened the overlay is spared the celebration.
  await overlay.waitForTimeout(2000);
  // 370 + 750 = 1,120 passes 1,000. The celebration names the target that was reached, and after
  // it the goal goes on to 2,000.
  await like(750);
  await overlay.getByText(/GOAL!.*1,000/).waitFor();
  await overlay.getByText('1,120 / 2,000').waitFor();
});

test('a goal that is reset counts from 0 on every overlay, until the next stream', async () => {
  const tavro = await startTavro();
  const like = count => tavro.post('/api/simulate', { type: 'like', user: { id: 'u1', name: 'Noa' }, count });
  const size = { width: 400, height: 200 };
  const overlay = await tavro.open('/w/goal-likes', size);
  const dashboard = await tavro.open('/#/goals');
  await like(500);
  await overlay.getByText('500 / 10,000').waitFor();

  const card = dashboard.locator('.link-card', { hasText: 'יעד לייקים' });
  await card.getByText('500 / 10,000').waitFor();
  await card.getByRole('button', { name: 'אפס' }).click();
  await dashboard.getByRole('dialog').getByRole('button', { name: 'אפס' }).click();
  await dashboard.getByText('היעד אופס').waitFor();
  // `exact` matters here: '500 / 10,000' contains '0 / 10,000', so a loose match would be content
  // with the number from before the reset.
  await overlay.getByText('0 / 10,000', { exact: true }).waitFor();

  await like(7);
  await overlay.getByText('7 / 10,000', { exact: true }).waitFor();
  // A page that loads afresh must show 7 and not 507, so the start of the count can't live in the
  // page that saw the reset.
  await overlay.reload();
  await overlay.getByText('7 / 10,000', { exact: true }).waitFor();
  await (await tavro.open('/w/goal-likes', size)).getByText('7 / 10,000', { exact: true }).waitFor();

  await tavro.post('/api/reset-session');
  // 40 shows that neither the 7 likes nor the earlier reset reaches into the new session.
  await like(40);
  await overlay.getByText('40 / 10,000', { exact: true }).waitFor();
});

test('the numbers of a goal get as small as their place asks for, also where no movement is wanted', async () => {
  const tavro = await startTavro();
  const overlay = await tavro.open('/live/portrait/overlay.html', { width: 360, height: 640 });
  await overlay.emulateMedia({ reducedMotion: 'reduce' });
  await overlay.getByText('0 / 10,000').waitFor();

  const { data } = await tavro.told('data');
  const [profile] = data.profiles;
  const { settings } = profile.widgets.find(({ kind }) => kind === 'goal');
  // A long number and a large text size together ask for more width than there is, so the letters
  // have to shrink.
  Object.assign(settings, { target: 1_250_000, textSize: 250 });
  await fetch(new URL(`/api/profiles/${profile.id}`, tavro.address), {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(profile),
  });
  const numbers = overlay.getByText('0 / 1,250,000');
  await numbers.waitFor();
  // Letters that are measured on their way to another size end up far too small, or run out of the widget.
  const filled = () =>
    numbers.evaluate(letters => {
      // The range measures the letters themselves, the element its box. Letters of 291 in a box of
      // 300 give 0.97, which passes; 150 would give 0.5 (too small), and 330 would give 1.1
      // (running out).
      const words = document.createRange();
      words.selectNodeContents(letters);
      return words.getBoundingClientRect().width / letters.getBoundingClientRect().width;
    });
  await expect.poll(filled).toBeCloseTo(1, 1);
});
