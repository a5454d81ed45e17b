/*
 * Checks how a published configuration is read: versions are compared, the update state follows
 * from that, switches are looked up by feature and by page, and the schema fills in or refuses
 * what comes from outside.
 */
import { expect, it } from 'vitest';
import {
  compareVersions,
  defaultCloudConfig,
  isSwitchOn,
  switchedOffFeature,
  updateState,
} from './cloudConfig';
import { cloudConfigSchema } from './cloudConfigSchema';

// Text that isn't three numbers counts as 0.0.0, so `1.2` equals 0.0.0 and `v1.2.3` is below
// 0.0.1.
it.each([
  ['0.6.9', '0.6.10', -1],
  ['1.0.0', '0.9.99', 1],
  ['0.7.0', '0.7.0', 0],
  ['1.2', '0.0.0', 0],
  ['v1.2.3', '0.0.1', -1],
])('compares %s with %s as numbers', (a, b, order) => expect(compareVersions(a, b)).toBe(order));

it('asks for an update only when one is needed or there', () => {
  const update = { minimum: '0.7.0', latest: '0.8.0' };
  expect(['0.6.9', '0.7.5', '0.8.0'].map(version => updateState(update, version))).toEqual([
    'required',
    'available',
    'none',
  ]);
  // `soon` counts as 0.0.0, which 0.6.9 isn't below, and an empty `latest` is passed over without
  // comparing.
  expect(updateState({ minimum: 'soon', latest: '' }, '0.6.9')).toBe('none');
});

it('turns off only what the maker names', () => {
  const config = { ...defaultCloudConfig, switches: { off: ['tts'], message: '' } };
  expect([isSwitchOn(config, 'tts'), isSwitchOn(config, 'deck'), isSwitchOn(null, 'tts')]).toEqual([
    false,
    true,
    true,
  ]);
  expect(switchedOffFeature(config, 'tts')?.id).toBe('tts');
  // The page `music` belongs to the feature `songRequests`, which isn't in the list.
  expect([switchedOffFeature(config, 'music'), switchedOffFeature(null, 'tts')]).toEqual([null, null]);
});

it('takes an empty record as the defaults, and refuses what leads elsewhere than it says', () => {
  expect(cloudConfigSchema.parse({})).toEqual(defaultCloudConfig);
  const update = { latest: '0.7.0', minimum: '', message: ' new ', url: 'https://example.com/get' };
  expect(cloudConfigSchema.parse({ update }).update.message).toBe('new');
  for (const url of ['http://example.com', 'javascript:alert(1)', 'https://example.com/a b'])
    expect(cloudConfigSchema.safeParse({ update: { ...update, url } }).success).toBe(false);
});
