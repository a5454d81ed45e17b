/**
 * Measures how quickly the automations page answers with 300 rules in it. `prepare` stores the
 * rules and waits for the last card; `act` then searches, flips a switch and types in the editor
 * as a user would. Each of these deeds runs through `answerTime`, which reads the slowest event
 * that the browser reported.
 */
const groups = ['מתנות', 'פקודות', 'לייקים', 'ברכות', 'כללי'];
const step = {
  ...{ url: '', text: 'תודה {שם}!', volume: 0.8, duration: 6, keys: '', scene: '', seconds: 30 },
  ...{ screen: 1, delay: 0, method: 'POST', points: 10 },
};
const triggers = ['gift_min', 'command', 'like', 'chat', 'follow', 'gift_named'];

/** As many as the keenest streamers have, most of them with several steps. */
const rules = Array.from({ length: 300 }, (_, number) => ({
  ...{ id: `a_${number}`, name: `Rule ${number}`, enabled: true, group: groups[number % groups.length] },
  ...{ trigger: triggers[number % triggers.length], value: `${100 + number}`, valueMax: '' },
  ...{ audience: number % 7 ? 'all' : 'users', users: number % 7 ? '' : 'noa,dana', uids: '' },
  ...{ minTeamLevel: 0, cooldown: 10, userCooldown: 0, mode: 'all', burst: 0 },
  ...{ perGift: false, perViewer: false, once: false },
  overlay: { avatar: true, name: true, gift: false, delay: 0 },
  actions: ['alert', 'tts', 'points'].slice(0, 1 + (number % 3)).map(type => ({ ...step, type })),
}));

/** Does something and tells how long its slowest click or key took, from the hand to the picture. */
async function answerTime(page, act) {
  await page.evaluate(() => {
    window.slowest = 0;
    // The observer is created once per page and kept on the window, so later calls only set
    // `slowest` back to 0.
    window.answers ??= new PerformanceObserver(list => {
      for (const { duration } of list.getEntries()) window.slowest = Math.max(window.slowest, duration);
    });
    // Events quicker than 16 ms are not reported, so a result of 0 means fast, not unmeasured.
    window.answers.observe({ type: 'event', durationThreshold: 16 });
  });
  await act();
  // Entries arrive only after the picture is drawn, so late ones need a moment before the result
  // is read.
  await page.waitForTimeout(300);
  return page.evaluate(() => window.slowest);
}

export default {
  name: 'Automations page with 300 rules',
  path: '/#/automations',
  size: [1280, 720],
  crowd: { like: 500, gift: 20, follow: 5, chat: 20 },
  async prepare({ page, ask }) {
    await ask('PUT', '/api/config/automations', rules);
    // Counting starts at 0, so this is the 300th card. It need only exist, not be in view.
    await page.locator('.rule-card').nth(299).waitFor({ state: 'attached' });
  },
  async act({ page, note }) {
    const measure = async (name, act) => note(name, await answerTime(page, act), 100);
    const card = page.locator('.rule-card').first();
    await page.locator('.rules-card input[type=search]').focus();
    await measure('a letter in the search', () => page.keyboard.type('dana', { delay: 100 }));
    // Selects the whole word, so that a single Backspace brings all rules back at once.
    await page.keyboard.press('Control+A');
    const from = performance.now();
    await measure('the search is cleared', () => page.keyboard.press('Backspace'));
    await page.locator('.rule-card').nth(299).waitFor({ state: 'attached' });
    // The time includes the 300 ms that `answerTime` waits.
    note('all rules are back', performance.now() - from, 1000);

    await measure('a switch', () => card.locator('[role=switch]').click());
    await measure('the editor opens', () => card.locator('.rule-card-tools > .btn').nth(-3).click());
    await page.locator('.rule-names input').first().focus();
    await measure('a letter in the editor', () => page.keyboard.type('name', { delay: 100 }));
    // Takes the four typed letters back, so the editor is closed with the name it had.
    for (const _ of 'name') await page.keyboard.press('Backspace');
    await page.locator('.modal-foot .btn-ghost').first().click();
    await page.locator('.rule-editor').waitFor({ state: 'detached' });
  },
};
