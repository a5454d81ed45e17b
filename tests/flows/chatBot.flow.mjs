/*
 * Runs the application window in this process against a small server that stands in for TikTok,
 * and drives the bot through the functions that the window offers its page. The server's pages
 * post what is written in them, and the test compares that with what it asked for. The steps build
 * on one another: nothing is sent before the sign-in, and the puzzle comes up in the second room.
 */
import { createServer } from 'node:http';
import { expect, onTestFinished, test } from 'vitest';
import { startApplication } from './application.mjs';

/** Pages with what the bot looks for on TikTok's: a sign-in, and live rooms with a place to write. */
const pages = {
  '/login': `<button onclick="document.cookie = 'sessionid=sesame-77; path=/'">Sign in</button>`,
  // An editor that knows only what the browser's events tell it, as those of large pages do.
  '/@dana/live': `<video></video><input type="search"><div id="chat" contenteditable="plaintext-only" style="height: 20px"></div>
    <script>
      let typed = '';
      chat.addEventListener('input', () => { typed = chat.textContent; });
      chat.addEventListener('keydown', event => {
        if (event.key !== 'Enter' || !typed) return;
        event.preventDefault();
        post(typed);
        chat.textContent = typed = '';
      });
    </script>`,
  '/@noa/live': `<textarea id="chat" maxlength="150"></textarea>
    <div id="captcha-box" style="width: 300px; height: 300px"><button onclick="this.parentNode.remove()">Done</button></div>
    <button data-e2e="comment-post" onclick="post(chat.value); chat.value = ''">Send</button>`,
};

test('the bot signs in on a page of TikTok, writes unseen, and comes up only for a puzzle', async () => {
  const written = [];
  const server = createServer(async (request, response) => {
    if (request.method === 'POST') {
      let text = '';
      for await (const part of request.setEncoding('utf8')) text += part;
      written.push(`${request.headers.referer.split('/').at(-2)}: ${text}`);
    }
    const page = pages[request.url];
    response.writeHead(page ? 200 : 404, { 'content-type': 'text/html; charset=utf-8' });
    // Puts `post` before the page's own markup, whose handlers call it. An unknown path gets an
    // empty 404.
    response.end(
      page && `<script>const post = body => fetch('/post', { method: 'POST', body })</script>${page}`,
    );
  });
  await new Promise(resolve => server.listen(0, '127.0.0.1', resolve));
  onTestFinished(() => {
    // Connections that are kept alive would hold up the closing.
    server.closeAllConnections();
    server.close();
  });

  const { desk, ended } = await startApplication({ room: `http://127.0.0.1:${server.address().port}` });
  const { window } = desk;
  const page = await window.page;
  await page.locator('.sidebar').waitFor();
  // Name and values travel as one array, because `evaluate` hands over a single argument.
  const ask = (name, ...values) =>
    page.evaluate(([name, values]) => window.desktop.bot[name](...values), [name, values]);
  // The window that the bot has opened, or undefined while there is none.
  const other = () => [...desk.windows].find(one => one !== window);
  const away = { loggedIn: false, sending: false, queued: 0, message: '' };
  expect([await ask('status'), await ask('test', 'שלום', 'dana')]).toEqual([away, false]);

  const signIn = async () => {
    // Not awaited yet: it settles only when the sign-in below is done or its window is closed.
    const signedIn = ask('login');
    await expect.poll(other).toBeTruthy();
    await (await other().page).getByText('Sign in').click();
    expect(await signedIn).toBe(true);
    expect([other(), await ask('status')]).toEqual([undefined, { ...away, loggedIn: true }]);
  };
  await signIn();
  await ask('logout');
  expect(await ask('status')).toEqual(away);
  const givenUp = ask('login');
  await expect.poll(other).toBeTruthy();
  // Closing the window gives the sign-in up, which is an answer and not an error.
  other().close();
  expect(await givenUp).toBe(false);
  await signIn();

  expect(await ask('test', ' תודה "דנה"\n</script> 💚 ', '@Dana')).toBe(true);
  await expect.poll(() => written, { timeout: 10_000 }).toEqual(['@dana: תודה "דנה" </script> 💚']);
  const isPlaying = async () => {
    const video = document.querySelector('video');
    // After `play()` even a video without a source counts as not paused. If it is paused a moment
    // later, something in the window has stopped it.
    video.play().catch(() => {});
    await new Promise(resolve => setTimeout(resolve, 100));
    return !video.paused;
  };
  expect([other().visible, await (await other().page).evaluate(isPlaying)]).toEqual([false, false]);

  await ask('test', 'שלום', 'noa');
  await expect.poll(() => other()?.visible, { timeout: 15_000 }).toBe(true);
  // The message waits in the queue while the puzzle is there, and is written once that is solved.
  expect(await ask('status')).toMatchObject({ queued: 1, message: expect.stringContaining('רובוט') });
  await (await other().page).getByText('Done').click();
  await expect.poll(() => written.at(-1), { timeout: 10_000 }).toBe('@noa: שלום');
  await expect.poll(() => ask('status')).toEqual({ ...away, loggedIn: true });
  // With the puzzle gone the window hides again, but stays open.
  expect(other().visible).toBe(false);

  window.close();
  await ended();
  // Closing the main window ends the application, though the bot's hidden one was still open.
  expect(desk).toMatchObject({ exitCode: 0, errors: [] });
});
