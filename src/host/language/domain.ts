import { z } from 'zod';
import { languages } from '@/core/model/text/languages';
import type { HostContext } from '../contract';
import { chosenLanguage, speak } from './speak';

/** An unknown code would make every overlay reload for ever. */
const choiceShape = z.object({ code: z.enum(languages.map(({ code }) => code)) });

/** The dashboard's language, which the overlays and the host's own texts follow. */
export default function language({ routes, store, data, live, send, refuse }: HostContext) {
  const chosen = chosenLanguage(store);

  /** Domains tell their troubles there, and do so anew in the new language. */
  const troubles = live.part('integrations', () => ({}));

  routes.get('/api/language', () => ({ code: chosen.get() }));

  const notSaved = () => refuse('השמירה נכשלה. בדוק את הערך ונסה שוב.');
  routes.put('/api/language', { body: choiceShape, refused: notSaved }, async ({ body: { code } }) => {
    if (code !== chosen.get()) {
      chosen.set(code);
      await speak(chosen.get());
      data.followLanguage();
      troubles.changed();
      send.overlays({ t: 'language', code: chosen.get() });
    }
    return { ok: true };
  });
}
