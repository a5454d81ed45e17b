// @vitest-environment happy-dom
import { expect, onTestFinished, test, vi } from 'vitest';
import { isOffAir, watchOffAir } from './offAir';

test('a source of OBS is off the air while it is hidden, or seen only in the preview of studio mode', () => {
  // Without this global isOffAir is false, however hidden or inactive the page is.
  vi.stubGlobal('obsstudio', {});
  onTestFinished(() => void vi.unstubAllGlobals());
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false);
  const heard: boolean[] = [];
  watchOffAir(() => heard.push(isOffAir()));
  const active = (active: boolean) =>
    dispatchEvent(new CustomEvent('obsSourceActiveChanged', { detail: { active } }));
  const hide = (isHidden: boolean) => {
    hidden.mockReturnValue(isHidden);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  active(true);
  expect(heard).toEqual([]);
  // This makes the one call with true. Hiding and showing the page change nothing while the source
  // is inactive, so neither calls back. Only becoming active again does, with false.
  active(false);
  hide(true);
  hide(false);
  expect(heard).toEqual([true]);
  active(true);
  hide(true);
  expect(heard).toEqual([true, false, true]);
});
