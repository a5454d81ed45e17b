/*
 * Puts one catalogue of media files behind HTTP routes and offers the same catalogue to the other
 * domains as the `media` service. Routes receive a bare file name, while callers of the service
 * pass a whole address, which is cut down to that name first. The shop is opened here too, because
 * the list of files also tells where each one is used, and shop items count as uses.
 */
import { join } from 'node:path';
import { z } from 'zod';
import { cleanFolderName, cleanMediaName } from '@/core/media/rules';
import { type HostContext, RawAnswer } from '../contract';
import { headerText } from '../server/headerText';
import { openCatalogue } from './catalogue';
import { isForeignFilm } from './foreignFilm';
import { keepShop } from './shop';
import { usesOfMedia } from './uses';

/**
 * Cleaning comes before the length check, so a name of nothing but blanks is refused. A folder may
 * end up empty, which takes the file out of its folder.
 */
const changeShape = z.object({
  name: z.string().transform(cleanMediaName).pipe(z.string().min(1)).optional(),
  folder: z.string().transform(cleanFolderName).optional(),
});

/** The streamer's videos, pictures and sounds. */
export default function media(context: HostContext) {
  const { routes, data, folder, services, backup, translate, refuse } = context;
  const catalogue = openCatalogue(join(folder, 'media'), context);
  backup.add('media', catalogue.names);
  const shop = keepShop(context);
  // Turns `/media/a.png?v=2` into `a.png`.
  const fileOf = (url: string) => url.replace(/^\/media\//, '').replace(/[?#].*/, '');
  services.offer('media', {
    has: url => catalogue.has(fileOf(url)),
    list: catalogue.list,
    onChange: catalogue.onChange,
    answer: url => catalogue.answer(fileOf(url)),
    add: (bytes, given) => catalogue.add(bytes, given),
  });

  routes.get('/api/media', () => {
    // Worked out anew for each request, so the answer follows the current data and shop.
    const uses = usesOfMedia(data.current, shop(), translate);
    const files = catalogue.list().map(file => ({ ...file, usedBy: uses.get(file.file) ?? [] }));
    return { files, missing: catalogue.missing() };
  });

  routes.post('/api/media', { body: 'raw' }, async ({ headers, stream }) => {
    const given = { name: headerText(headers['x-filename']), folder: headerText(headers['x-folder']) };
    const added = await catalogue.add(stream, given, { isUpload: true });
    // Refusals come back as plain strings. Once these three are ruled out, the rest is the stored
    // file that is taken apart below.
    if (added === 'unsupported') return refusal(415, 'unsupported file type');
    if (added === 'too large') return refusal(413, translate('הקובץ גדול מ-300MB'));
    if (added === 'broken off') return refusal(400, '');
    const { file, kind, url, name } = added;
    // It is in the library, also while a virus scanner lets nobody look into it.
    const isForeign =
      kind === 'video' && (await isForeignFilm(join(folder, 'media', file)).catch(() => false));
    return { ok: true, url, name, ...(isForeign && { message: 'foreign film' }) };
  });

  const notSaved = () => refuse('השמירה נכשלה');
  routes.patch('/api/media/:file', { body: changeShape, refused: notSaved }, ({ params, body }) =>
    catalogue.change(params.file!, body) ? { ok: true } : notSaved(),
  );

  // Also on a full disk: it makes room there.
  routes.delete('/api/media/:file', { isEdit: false }, ({ params }) =>
    catalogue.remove(params.file!) ? { ok: true } : refuse('המחיקה נכשלה'),
  );

  routes.get(
    '/media/:file',
    ({ params }) =>
      catalogue.answer(params.file!) ?? new RawAnswer(null, { 'cache-control': 'no-store' }, 404),
  );
}

/**
 * Carries a status of its own along with the JSON body.
 */
const refusal = (status: number, message: string) =>
  new RawAnswer(JSON.stringify({ ok: false, message }), { 'content-type': 'application/json' }, status);
