/*
 * Plays song requests without YouTube. A module loaded into the host stands in for it there, and
 * in the browser a small player page answers in its place. Chat messages fill the queue, the
 * application's page plays it, and the widget shows what is on.
 */
import { expect, test } from 'vitest';
import { startTavro } from './tavro.mjs';

/** Plays every video but the one that is called "broken"; in the form of YouTube's player. */
const player = `<script>
  const tell = message => parent.postMessage(JSON.stringify(message), '*');
  addEventListener('message', ({ data }) => {
    const { event, func, args } = JSON.parse(data);
    if (event === 'listening') tell({ event: 'onReady' });
    if (func !== 'loadVideoById') return;
    if (args[0] === '${Buffer.from('broken').toString('base64url')}___') tell({ event: 'onError', info: 150 });
    else tell({ event: 'onStateChange', info: 1 });
  });
</script>`;

test('a song that a viewer asks for plays and shows, its viewer skips it, and one that can’t play is passed over', async () => {
  // Node reads this variable when a process starts. It is removed once the host runs, so that
  // later processes don't load the module as well.
  process.env.NODE_OPTIONS = `--import ${new URL('youTubeStandIn.mjs', import.meta.url)}`;
  const tavro = await startTavro();
  delete process.env.NODE_OPTIONS;
  // The first page is a mere answer of the host. The route and the user agent have to be in place
  // before the application's page loads.
  const page = await tavro.open('/api/language');
  // Only the application's own window plays songs.
  await page.route('https://www.youtube.com/**', route =>
    route.fulfill({ contentType: 'text/html', body: player }),
  );
  await page.addInitScript(() => Object.defineProperty(navigator, 'userAgent', { value: 'Electron/41.0.0' }));
  await page.goto(`${tavro.address}#/music`);
  await page.getByRole('switch', { name: 'בקשות שירים מהצ׳אט' }).click();
  await page.getByText('בקשות השירים פתוחות').waitFor();

  const widget = await tavro.open('/w/musicPlayer');
  const say = async (id, name, text) =>
    expect(await tavro.post('/api/simulate', { type: 'chat', user: { id, name }, text })).toMatchObject({
      ok: true,
    });
  const playing = title => widget.getByText(title, { exact: true }).first().waitFor();

  await say('noa', 'נועה', '!שיר שיר ראשון');
  await playing('שיר ראשון');
  await widget.getByText('ביקש/ה: נועה').waitFor();
  await say('lior', 'Lior', '!play broken');
  // Waiting for the length of the queue after each request fixes the order: 'broken' stands before
  // 'Second'.
  await page.getByText('תור (1)').waitFor();
  await say('dana', 'דנה', '!play Second');
  await page.getByText('תור (2)').waitFor();

  // The song that plays is Noa's, so it is hers to skip. 'broken' comes next, the player reports
  // an error, and 'Second' starts with no further command.
  await say('lior', 'Lior', '!skip');
  await say('noa', 'נועה', '!דלג');
  await widget.getByText('ביקש/ה: דנה').waitFor();
  await playing('Second');
  await page.getByText('תור (0)').waitFor();
  const { music } = await tavro.told('music');
  // The newest comes first, and the song that couldn't play is listed too.
  expect(music.history.map(({ title }) => title)).toEqual(['broken', 'שיר ראשון']);
});
