/*
 * Takes a streamer from typing a name on the home page to a live connection, a gift, and back to
 * waiting when the room ends.
 */
import { onTestFinished, test } from 'vitest';
import { openTestRoom } from '../../src/host/testing/room';
import { startTavro } from './tavro.mjs';

test('from the home page into the stream: waiting, connected, and a gift in the feed and the numbers', async () => {
  const room = await openTestRoom('noa');
  onTestFinished(() => room.stop());
  const tavro = await startTavro({ room: room.address });
  const page = await tavro.open('/');
  const button = name => page.locator('.shell-main').getByRole('button', { name, exact: true });

  // The room is called 'noa': the spaces, the @ and the capital must not keep the host from
  // finding it.
  await page.getByLabel('שם המשתמש שלך ב-TikTok').fill(' @Noa ');
  await button('התחבר').click();
  await page.getByText('ממתין שתעלה לשידור, נתחבר לבד').waitFor();
  room.goLive();
  await button('בדוק עכשיו').click();
  await page.getByRole('heading', { name: 'אתה בשידור' }).waitFor();

  room.gift({ displayId: 'dana_x', nickname: 'Dana' }, { name: 'Rose', coins: 1, count: 5 });
  const row = page.getByRole('list', { name: 'אירועים אחרונים' }).getByRole('listitem');
  await row.filter({ hasText: /Dana.*@dana_x.*Rose .?×5/ }).waitFor();
  const numbers = page.getByRole('region', { name: 'המספרים של השידור' });
  // Five roses of one coin may show as 5 in more than one place, hence `first`.
  await numbers.getByText(/^5$/).first().waitFor();

  room.end();
  await page.getByText('ממתין שתעלה לשידור, נתחבר לבד').waitFor();
});
