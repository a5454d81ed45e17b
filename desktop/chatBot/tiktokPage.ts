/**
 * All that the chat bot knows of TikTok's own pages. When they change and the bot finds no place to write any more,
 * this is the file to mend.
 */

export const signInPath = 'login';
export const livePath = (username: string): string => `@${encodeURIComponent(username)}/live`;

/** There, and not empty, exactly while somebody is signed in. */
export const signInCookie = 'sessionid';

/**
 * `asked`: TikTok wants to see that a person sits there. `noField`: there is nowhere to write. `refused`: the text
 * stayed in the field.
 */
export const pageAnswers = ['written', 'asked', 'noField', 'refused'] as const;
export type PageAnswer = (typeof pageAnswers)[number];

/** The code that writes a comment in a live page, and answers one of `pageAnswers`. */
export const commentScript = (text: string): string =>
  `(${writeComment})(${JSON.stringify(text)}, ${isAsked})`;

/** Answers whether TikTok's puzzle is in the way. */
export const puzzleScript = `(${isAsked})()`;

/** Keeps a live page from playing its stream: nobody watches, and the computer has enough to do with sending it. */
export const stillScript = `(${stopVideos})()`;

// These run inside TikTok's page: they can use nothing but what they are given.

function isAsked(): boolean {
  const frames = document.querySelectorAll('div[id*="captcha" i], div[class*="captcha" i]');
  return [...frames].some(frame => {
    const { width, height } = frame.getBoundingClientRect();
    return width > 100 && height > 100 && getComputedStyle(frame).visibility !== 'hidden';
  });
}

function stopVideos(): void {
  document.addEventListener('play', ({ target }) => (target as HTMLMediaElement).pause(), true);
  for (const video of document.querySelectorAll('video')) video.pause();
}

async function writeComment(text: string, isAsked: () => boolean): Promise<PageAnswer> {
  const fields = [
    '[data-e2e="comment-input"] [contenteditable]:not([contenteditable="false"])',
    '[contenteditable]:not([contenteditable="false"])',
    'textarea:not([disabled], [readonly])',
  ];
  const sendButton = '[data-e2e="comment-post"], [data-e2e="comment-send"]';

  const find = (selector: string) =>
    [...document.querySelectorAll<HTMLElement>(selector)].find(element => element.checkVisibility());
  const findField = () => fields.map(selector => find(selector)).find(Boolean);
  const isEmpty = () => {
    const field = findField();
    const content = field instanceof HTMLTextAreaElement ? field.value : field?.textContent;
    return content?.trim() === '';
  };
  const until = async (isSo: () => unknown, longestMs: number) => {
    for (const end = Date.now() + longestMs; !isSo(); ) {
      if (Date.now() > end) return false;
      await new Promise(resolve => setTimeout(resolve, 100));
    }
    return true;
  };

  await until(() => isAsked() || findField(), 15_000);
  if (isAsked()) return 'asked';
  const field = findField();
  if (!field) return 'noField';
  field.focus();
  // What an earlier try has left is replaced. The browser's own editing tells the page as typing does.
  document.execCommand('selectAll');
  document.execCommand('insertText', false, text);
  if (!(await until(() => !isEmpty(), 1000))) return 'noField';

  const enter = { key: 'Enter', code: 'Enter', keyCode: 13, which: 13, bubbles: true, cancelable: true };
  for (const type of ['keydown', 'keypress', 'keyup']) field.dispatchEvent(new KeyboardEvent(type, enter));
  if (await until(isEmpty, 1500)) return 'written';
  find(sendButton)?.click();
  if (await until(isEmpty, 1500)) return 'written';
  return isAsked() ? 'asked' : 'refused';
}
