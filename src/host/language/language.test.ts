import { expect, test } from 'vitest';
import { currentLanguage } from '@/core/model/text/translate';
import { startTestHost } from '../testing/testHost';
import language from './domain';

test('overlays hear of another language, but not of the same one again nor of one that does not exist', async () => {
  const host = await startTestHost({ language });
  const page = await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait' });
  const told = () => page.messages.flatMap(message => (message.t === 'language' ? message.code : []));

  await host.ask('PUT', '/api/language', { code: 'he' });
  expect(await host.ask('PUT', '/api/language', { code: 'xx' })).toMatchObject({ ok: false });
  expect(await host.ask('PUT', '/api/language', { code: 'ar' })).toEqual({ ok: true });
  expect(await host.ask('GET', '/api/language')).toEqual({ code: 'ar' });
  expect((await page.next('language', 11)).code).toBe('ar');
  expect(told()).toEqual(['he', 'ar']);
  expect(currentLanguage().code).toBe('ar');
  await host.stop();
});
