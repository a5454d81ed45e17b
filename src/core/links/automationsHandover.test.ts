// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import {
  openAutomation,
  sendMediaToAutomations,
  takeMediaHandoff,
  takeOpenAutomation,
} from './automationsHandover';

// Each take is called twice: the first reads and clears the entry, the second finds nothing.
it('hands a file and a rule over once', () => {
  sendMediaToAutomations('/media/a.mp4', 'Lion');
  openAutomation('a_1');
  expect(location.hash).toBe('#/automations');
  expect([takeMediaHandoff(), takeMediaHandoff()]).toEqual([{ url: '/media/a.mp4', name: 'Lion' }, null]);
  expect([takeOpenAutomation(), takeOpenAutomation()]).toEqual(['a_1', null]);
});

// The sender stores any address. It is refused on taking, where the url must start with /media/.
it('takes only files of the media library', () => {
  sendMediaToAutomations('https://example.com/a.mp4', 'Lion');
  expect(takeMediaHandoff()).toBeNull();
});
