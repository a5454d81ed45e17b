/*
 * Keeps the streamer's font files in one folder and their shown names in the store, and lets pages
 * list, upload, delete and load them. The folder decides which fonts exist; the store only adds
 * names to them. File names from requests and backups have to pass `isCustomFontFile`.
 */
import { existsSync, mkdirSync, readdirSync, renameSync, rmdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { z } from 'zod';
import { isCustomFontFile } from '@/overlay/fonts/rules';
import { FileAnswer, type HostContext, RawAnswer } from '../contract';
import { headerText } from '../server/headerText';
import { readAll } from '../server/readAll';
import { renameFresh } from '../server/renameFresh';
import { displayName, fileNameFor, fontTypeOf, isFont } from './fontFile';

const fontsShape = z.array(z.object({ file: z.string().refine(isCustomFontFile), name: z.string() }));
type StoredFont = z.infer<typeof fontsShape>[number];

/** Fonts of the largest scripts stay below it. */
const mostBytes = 32 * 1024 * 1024;

/** The streamer's own fonts, for the text of overlays. */
export default function fonts({ routes, store, backup, folder, log, refuse }: HostContext) {
  // Whoever moves to another computer copies the folder `media`, and the fonts with it.
  const place = join(folder, 'media', 'fonts');
  // Has to come before the move, which renames files into this folder.
  mkdirSync(place, { recursive: true });
  try {
    moveFiles(join(folder, 'fonts'), place);
  } catch (error) {
    // The start goes on without the move. The old folder still stands then, so the next start
    // tries the rest.
    log.error('Fonts could not be moved to their new folder', error);
  }
  const known = store.section<StoredFont[]>('fonts', { version: 1, initial: () => [] });
  const others = (file: string) => known.get().filter(font => font.file !== file);

  backup.add('fonts', {
    read: () => known.get(),
    check: value => fontsShape.safeParse(value).success,
    // Restores names, not files. With a and b known and b and c restored, a stays, b takes the
    // restored name and c is added.
    restore(value) {
      const restored = fontsShape.parse(value);
      const kept = known.get().filter(({ file }) => !restored.some(font => font.file === file));
      known.set([...kept, ...restored]);
    },
  });

  routes.get('/api/fonts', () => {
    // With a and b in the store but b and c in the folder, the list holds b by its stored name and
    // c by its file name.
    const there = readdirSync(place).filter(isCustomFontFile);
    const named = known.get().filter(({ file }) => there.includes(file));
    const copied = there.filter(file => !named.some(font => font.file === file));
    return { fonts: [...named, ...copied.map((file): StoredFont => ({ file, name: file }))] };
  });

  routes.post('/api/fonts', { body: 'raw' }, async ({ headers, stream }) => {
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
    // Written under another name first, so that `file` never stands for a font that is half
    // written. A failed write throws before the store changes.
    const unfinished = join(place, `${file}.part`);
    try {
      writeFileSync(unfinished, bytes);
      await renameFresh(unfinished, join(place, file));
    } finally {
      // What a full disk has cut short takes no more room.
      rmSync(unfinished, { force: true });
    }
    const font = { file, name: name || file };
    known.set([...others(file), font]);
    return { ok: true, font };
  });

  routes.delete('/api/fonts/:file', { isEdit: false }, ({ params }) => {
    const file = params.file?.toLowerCase();
    // Checked before the name becomes part of a path that is deleted.
    if (!isCustomFontFile(file)) return refuse('המחיקה נכשלה');
    // With `force` a file that is already gone is no error, and its name still leaves the store.
    rmSync(join(place, file), { force: true });
    known.set(others(file));
    return { ok: true };
  });

  routes.get('/fonts/:file', ({ params }) => {
    const file = params.file?.toLowerCase();
    if (!isCustomFontFile(file) || !existsSync(join(place, file))) {
      // Without `no-store` a cache could go on answering 404 after the font has been uploaded.
      return new RawAnswer(null, { 'cache-control': 'no-store' }, 404);
    }
    return new FileAnswer(place, file);
  });
}

function moveFiles(from: string, to: string): void {
  if (!existsSync(from)) return;
  // A file of the same name in the new folder is replaced. The first failure stops the loop,
  // before the old folder is removed.
  for (const file of readdirSync(from)) renameSync(join(from, file), join(to, file));
  rmdirSync(from);
}
