// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { hostView } from '@/overlay/testing/hostView';
import CoinJarWidget from './CoinJarWidget';
import { coinJarSettings } from './settings';

// Without the preview an empty jar shows its 0. One real gift is enough to replace the sample,
// total included.
test('an empty jar stands on the stream, and sample coins fill it in editors alone', () => {
  const { page, show } = hostView(CoinJarWidget, 'coinJar');
  expect(page.textContent).toBe('צנצנת המטבעות0');
  show({ preview: true });
  expect(page.textContent).toBe('צנצנת המטבעות2,350');
  show({ stats: { jar: { total: 12_345, items: [{ id: 9, image: '', coins: 12_345 }] } } });
  expect(page.textContent).toBe('צנצנת המטבעות12,345');
  show({ settings: { showTotal: false } });
  expect(page.textContent).toBe('');
});

// A 0 counts as not set and gives the default, while 0.2 is a real number and is raised to the
// least allowed, 1.
test.each([
  [undefined, 1000],
  [0, 1000],
  ['soon', 1000],
  [0.2, 1],
  [250, 250],
])('a volcano set to erupt at %s coins does so after %s', (eruptAt, coins) => {
  expect(coinJarSettings.eruptAt.read(eruptAt)).toBe(coins);
});
