/*
 * Checks how drafts turn into events: the fallbacks for empty fields, and the viewers that are
 * fitted to a rule or a VIP entry. The cases start from a fresh first draft with some changes.
 * Most compare what buildSimEvent returns, which covers trimming, rounding and the normalizing of
 * handles as well.
 */
import { expect, test } from 'vitest';
import { newAutomation, newVip } from '@/core/model/data/newRecords';
import { buildSimEvent, draftForRule, draftForVip, firstDraft, type SimDraft } from './simEvent';

/**
 * The viewer is merged on its own, so that a case can change one field and keep the rest. A viewer
 * inside the first argument would be overwritten.
 */
const draft = (change: Partial<SimDraft> = {}, viewer: Partial<SimDraft['viewer']> = {}): SimDraft => {
  const first = firstDraft();
  return { ...first, ...change, viewer: { ...first.viewer, ...viewer } };
};
const somebody = { follower: false, subscriber: false, moderator: false, teamLevel: 0 };

test('whatever is left empty, a whole event goes out', () => {
  expect(buildSimEvent(draft())).toEqual({
    type: 'gift',
    user: { id: 'test_viewer', name: 'צופה לבדיקה', ...somebody },
    gift: 'Rose',
    coins: 1,
    count: 1,
  });
  // The handle loses its spaces, its @ and its capitals; the blank name then falls back to the
  // resulting id.
  expect(buildSimEvent(draft({ kind: 'follow' }, { handle: ' @Noa.Live ', name: ' ' }))).toEqual({
    type: 'follow',
    user: { id: 'noa.live', name: 'noa.live', ...somebody },
  });
  const empty = { gift: { name: ' ', coins: 0, image: '' }, giftCount: 0, message: ' ', likes: 0 };
  // A lone @ leaves no handle after normalizing, so the test viewer's id steps in.
  const sent = (kind: SimDraft['kind']) => buildSimEvent(draft({ ...empty, kind }, { handle: '@' }));
  expect(sent('gift')).toMatchObject({ gift: 'Rose', coins: 1, count: 1, user: { id: 'test_viewer' } });
  expect(sent('chat')).toMatchObject({ text: 'היי' });
  expect(sent('like')).toMatchObject({ count: 1 });
  // The host takes whole numbers alone.
  expect(buildSimEvent(draft({ kind: 'like', likes: 2.6 }))).toMatchObject({ count: 3 });
});

test('a rule gets the viewer that it wants, who loses no role for it', () => {
  const rule = { ...newAutomation(), trigger: 'command' as const, value: '!dance' };
  const noa = draft({}, { handle: '@Noa', name: 'Noa', moderator: true, teamLevel: 9 });
  // The level is raised from 9 to 12 and the follower role is added, while the moderator role
  // stays.
  const filled = draftForRule(noa, { ...rule, audience: 'followers', minTeamLevel: 12 });
  expect(buildSimEvent(filled)).toEqual({
    type: 'chat',
    text: '!dance',
    user: { id: 'noa', name: 'Noa', follower: true, subscriber: false, moderator: true, teamLevel: 12 },
  });
  const viewerFor = (users: string) => draftForRule(noa, { ...rule, audience: 'users', users }).viewer;
  expect(viewerFor('@Dana, omer')).toMatchObject({
    handle: 'dana',
    name: 'dana',
    moderator: true,
    teamLevel: 9,
  });
  // Noa is second on the list and still isn't replaced by its first name. A list with no names in
  // it changes nothing either.
  expect(viewerFor('dana,noa')).toEqual(noa.viewer);
  expect(viewerFor(' , ')).toEqual(noa.viewer);
});

test('an entrance is tried out by its own viewer, with its phrase or with what is composed', () => {
  // The subscriber role and level 9 are there to be lost: a VIP's viewer starts from the default
  // one, not from the composed one.
  const composed = draft({ kind: 'gift' }, { subscriber: true, teamLevel: 9 });
  const vip = { ...newVip(), handle: '@Lior', name: '', command: 'הגעתי!' };
  const user = { id: 'lior', name: 'lior', ...somebody, follower: true };
  expect(buildSimEvent(draftForVip(composed, { ...vip, trigger: 'command' }))).toEqual({
    type: 'chat',
    text: 'הגעתי!',
    user,
  });
  expect(buildSimEvent(draftForVip(composed, { ...vip, trigger: 'gift' }))).toMatchObject({
    type: 'gift',
    user,
  });
});
