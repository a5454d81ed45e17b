/** A canvas as full as they get: what streamers use, one of each. */
const kinds = [
  ...['goal', 'gifters', 'vip', 'alerts', 'chat', 'screen', 'viewers', 'text'],
  ...['social', 'feed', 'leaderboard', 'lastEvent', 'podium', 'topGift', 'coinJar', 'giftCounter'],
  ...['likeFountain', 'timer', 'wheel', 'teams', 'giveaway', 'auction', 'giftFeed', 'eventBar'],
  ...[
    'hypeTrain',
    'tapGoal',
    'healthBar',
    'goalRotator',
    'levelUp',
    'musicPlayer',
    'totalFollowers',
    'lastGift',
  ],
  ...[
    'giftGallery',
    'giftBattle',
    'coinChallenge',
    'supportLink',
    'stats',
    'announcements',
    'topStreak',
    'profileCard',
  ],
];
const widgets = kinds.map((kind, place) => {
  // Five columns by eight rows, each step one unit larger than the widget so that neighbours don't
  // touch. Place 12 is column 2, row 2, hence x 40 and y 24; the last row ends at 84 + 11 = 95.
  const rect = { x: (place % 5) * 20, y: Math.floor(place / 5) * 12, w: 19, h: 11 };
  return { kind, rect: { portrait: rect, landscape: rect } };
});

export default {
  name: 'Studio with 40 widgets while one is dragged',
  path: '/#/studio',
  size: [1280, 720],
  widgets,
  crowd: { like: 500, gift: 20 },
  async prepare({ page }) {
    // Counted from 0, so this waits for the fortieth widget.
    await page.locator('.hit').nth(39).waitFor();
  },
  /** Ten seconds of a drag over everything else, then a moment in which it is saved. */
  async act({ page }) {
    const box = await page.locator('.hit').nth(12).boundingBox();
    const frame = await page.locator('.canvas-frame').boundingBox();
    await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2);
    await page.mouse.down();
    const end = performance.now() + 10_000;
    // The clock is read between trips, so one that has begun is finished even when the ten seconds
    // run out.
    while (performance.now() < end) {
      // Targets stay in the middle 80 percent of the frame, from 0.1 to 0.9 of each side. Every
      // trip is split into 20 moves, which gives the page a stream of pointer events instead of
      // one jump.
      const x = frame.x + frame.width * (0.1 + Math.random() * 0.8);
      const y = frame.y + frame.height * (0.1 + Math.random() * 0.8);
      await page.mouse.move(x, y, { steps: 20 });
    }
    await page.mouse.up();
    await page.waitForTimeout(500);
  },
};
