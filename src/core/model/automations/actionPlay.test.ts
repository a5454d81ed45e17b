/*
 * Checks that `actionPlay` turns each kind of step into its playable, with and without an event,
 * and that a viewer's name or parameters can't change where a webhook address leads.
 */
import { expect, test } from 'vitest';
import { defaultActionOf } from '../data/newRecords';
import type { LiveEvent } from '../events/events';
import { isolateText } from '../text/textDirection';
import { actionPlay } from './actionPlay';
import { actionKinds } from './steps';

/**
 * The name holds `/`, `?`, `=` and `&`, so one put into an address without escaping would miss the
 * expected end.
 */
const noa = { id: 'noa', name: 'evil.com/?a=1&b' };
const rose: LiveEvent = { type: 'gift', user: noa, gift: 'Rose', coins: 1, count: 5, image: 'rose.png' };
const overlay = { avatar: true, name: true, gift: true, delay: 0 };

test('every step becomes something to play, in the name of its viewer or of nobody', () => {
  const plays = (event: LiveEvent | null) =>
    actionKinds.map(type => actionPlay({ ...defaultActionOf(type), text: '{שם}' }, { event, overlay }));
  expect(plays(rose).map(({ what }) => what)).toEqual(
    'clip sound clip speech chat keys scene webhook spin time points'.split(' '),
  );
  expect(plays(rose)[0]).toMatchObject({
    kind: 'media',
    screen: 1,
    text: isolateText(noa.name),
    who: { name: noa.name, avatar: '' },
    giftImage: 'rose.png',
    show: overlay,
  });
  // With neither event nor viewer, the text falls back to a general word for a viewer.
  expect(plays(null)[0]).toMatchObject({ text: isolateText('צופה'), who: undefined, giftImage: undefined });
});

// A placeholder in the host stays as written, while one in the path or query is filled; parameters
// of `..` vanish, giving `/lights//on`.
test.each([
  ['http://localhost:5730/wheel?user={nickname}', '?user=evil.com%2F%3Fa%3D1%26b'],
  ['https://{nickname}/x/{username}', 'https://{nickname}/x/noa'],
  ['http:///{nickname}/{unknown}', 'http:///{nickname}/{unknown}'],
  ['http://192.168.1.5/lights/{params}/on', '/lights//on'],
])('no viewer leads %s elsewhere', (url, end) => {
  const play = actionPlay({ ...defaultActionOf('webhook'), url }, { event: rose, parameters: '..' });
  expect(play).toMatchObject({ what: 'webhook', url: expect.stringMatching(/^https?:/), event: rose });
  expect('url' in play && play.url.endsWith(end)).toBe(true);
});
