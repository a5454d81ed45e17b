/*
 * Starts a test host with just the data and language domains, changes one setting through its API,
 * and prints what a connected page receives before and after.
 */
import { expect, test } from 'vitest';
import data from '../data/domain';
import language from '../language/domain';
import { startTestHost } from '../testing/testHost';

test('smoke', async () => {
  const host = await startTestHost({ data, language });
  const page = await host.page();
  console.log(
    page.messages.map(m => m.t),
    host.complaints,
  );
  console.log(await host.ask('PUT', '/api/config/automationsEnabled', false));
  console.log((await page.next('data', 8)).data.automationsEnabled);
  await host.stop();
  expect(1).toBe(1);
});
