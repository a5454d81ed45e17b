import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

const noa = { id: 'noa', name: 'Noa' };
const gift = coins => ({ type: 'gift', user: noa, gift: 'Lion', coins, count: 1 });

/** The timer alone on a page, and the moment at which its time is up, in seconds: it shows whole ones. */
async function openClock(tavro) {
  const page = await tavro.open('/w/timer', { width: 720, height: 300 });
  const clock = page.getByRole('timer');
  await clock.waitFor();
  return {
    plate: text => page.getByRole('status').getByText(text, { exact: true }).waitFor(),
    endsAt: () =>
      clock.evaluate(face => {
        const parts = face.getAttribute('aria-label').split(':').map(Number);
        return Date.now() / 1000 + parts.reduce((sum, part) => sum * 60 + part, 0);
      }),
  };
}

test('a host that is killed costs the subathon no second, on any overlay', async () => {
  const tavro = await startTavro();
  const clocks = [await openClock(tavro), await openClock(tavro)];
  await tavro.post('/api/timer', { op: 'start' });
  const begunAt = Date.now() / 1000;
  await tavro.post('/api/simulate', gift(500));
  await Promise.all(clocks.map(clock => clock.plate('+8:20')));
  await tavro.kill();
  await new Promise(resolve => setTimeout(resolve, 5000));
  await tavro.startAgain();
  clocks.push(await openClock(tavro));
  // The others come back when they try again.
  await expect
    .poll(async () => (await tavro.told('presence')).presence.links.timer, { timeout: 20_000 })
    .toBe(clocks.length);
  await tavro.post('/api/simulate', gift(100));
  await Promise.all(clocks.map(clock => clock.plate('+1:40')));
  for (const clock of clocks) {
    const deviation = async () => Math.abs((await clock.endsAt()) - (begunAt + 3600 + 600));
    // A page that stands still for a moment shows the time that it was.
    await expect.poll(deviation).toBeLessThan(1);
  }
});
