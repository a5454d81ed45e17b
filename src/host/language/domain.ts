import { languages } from '@/core/model/text/languages';
import type { HostContext } from '../contract';
import { chosenLanguage, speak } from './speak';

/** The dashboard's language, which the overlays and the host's own texts follow. */
export default function language({ routes, store, data, send, refuse }: HostContext) {
  const chosen = chosenLanguage(store);

  routes.get('/api/language', () => ({ code: chosen.get() }));

  routes.put('/api/language', async ({ body }) => {
    const code = (body as { code?: unknown } | undefined)?.code;
    // An unknown code would make every overlay reload for ever.
    if (!languages.some(known => known.code === code)) {
      return refuse('השמירה נכשלה. בדוק את הערך ונסה שוב.');
    }
    if (code !== chosen.get()) {
      chosen.set(code as string);
      await speak(chosen.get());
      data.followLanguage();
      send.overlays({ t: 'language', code: chosen.get() });
    }
    return { ok: true };
  });
}
