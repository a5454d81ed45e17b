import { existsSync, mkdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { isCustomFontFile } from '@/overlay/fonts/rules';
import { FileAnswer, type HostContext, RawAnswer } from '../contract';
import { headerText } from '../server/headerText';
import { readAll } from '../server/readAll';
import { displayName, fileNameFor, fontTypeOf, isFont } from './fontFile';

interface StoredFont {
  file: string;
  name: string;
}

/** Fonts of the largest scripts stay below it. */
const mostBytes = 32 * 1024 * 1024;

/** The streamer's own fonts, for the text of overlays. */
export default function fonts({ routes, store, folder, refuse }: HostContext) {
  const place = join(folder, 'fonts');
  mkdirSync(place, { recursive: true });
  const known = store.section<StoredFont[]>('fonts', { version: 1, initial: () => [] });
  const others = (file: string) => known.get().filter(font => font.file !== file);

  routes.get('/api/fonts', () => ({
    fonts: known.get().filter(({ file }) => existsSync(join(place, file))),
  }));

  routes.post(
    '/api/fonts',
    async ({ headers, stream }) => {
      const bytes = await readAll(stream, mostBytes);
      const given = headerText(headers['x-filename']);
      const type = fontTypeOf(given);
      if (!type) {
        return refuse('אפשר להעלות רק קובץ גופן: woff2, ttf או otf');
      }
      if (!bytes || !isFont(bytes, type)) {
        return refuse('הגופן לא הועלה. ודא שזה קובץ גופן תקין.');
      }
      const name = displayName(given);
      const file = fileNameFor(name, type, bytes);
      const unfinished = join(place, `${file}.part`);
      writeFileSync(unfinished, bytes);
      renameSync(unfinished, join(place, file));
      const font = { file, name: name || file };
      known.set([...others(file), font]);
      return { ok: true, font };
    },
    { body: 'raw' },
  );

  routes.delete('/api/fonts/:file', ({ params }) => {
    const file = params.file?.toLowerCase();
    if (!isCustomFontFile(file)) return refuse('המחיקה נכשלה');
    rmSync(join(place, file), { force: true });
    known.set(others(file));
    return { ok: true };
  });

  routes.get('/fonts/:file', ({ params }) => {
    const file = params.file?.toLowerCase();
    if (!isCustomFontFile(file) || !existsSync(join(place, file))) {
      return new RawAnswer(null, { 'cache-control': 'no-store' }, 404);
    }
    return new FileAnswer(place, file);
  });
}
