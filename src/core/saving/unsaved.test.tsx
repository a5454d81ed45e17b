// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { useEditedText } from '../forms/useEditedText';
import { useEdits } from '../forms/useEdits';
import { readUnsaved } from './unsaved';

/**
 * The spread copies the names and values out of sessionStorage, so a search of this text finds the
 * secret under whatever name it was stored.
 */
const written = () => JSON.stringify({ ...sessionStorage });

let type: (secret: string) => void;
function Form() {
  const key = useEditedText('', { keepAs: 'settings.signApiKey', tidy: text => text, secret: true });
  const obs = useEdits({ url: 'ws://here', password: '' }, { keepAs: 'obs', secret: 'password' });
  type = secret => {
    key.setText(secret);
    obs.edit({ password: secret });
  };
  return null;
}

test('a password or key that is typed is there on other pages, and written down nowhere', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot(document.createElement('main'));
  act(() => root.render(<Form />));
  act(() => type('sesame'));
  // Both come from the map in memory. Under obs lies only the field that was edited, so its url is
  // missing here.
  expect([readUnsaved('settings.signApiKey'), readUnsaved('obs')]).toEqual([
    'sesame',
    { password: 'sesame' },
  ]);
  expect(written()).not.toContain('sesame');
  act(() => root.unmount());
  vi.unstubAllGlobals();
});

test('what older builds have written down of them is gone', async () => {
  sessionStorage.setItem('tavro.unsaved.donations.token', '"sesame"');
  sessionStorage.setItem('tavro.unsaved.obs', '{"url":"ws://there","password":"sesame"}');
  // The module cleans the storage once, while it loads. The copy imported above did so before
  // these entries existed, so a fresh one has to load.
  vi.resetModules();
  const updated = await import('./unsaved');
  expect(written()).not.toContain('sesame');
  const kept = ['donations.token', 'obs'].map(name => updated.readUnsaved(name));
  // The token's entry goes as a whole, while the draft of obs loses only its password.
  expect(kept).toEqual([undefined, { url: 'ws://there' }]);
});
