/*
 * Turns a file into checked quiz data, or into a message for whoever chose it. Bad JSON and a
 * wrong shape are returned as results, not thrown.
 */
import type { z } from 'zod';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { quizPackImportSchema } from '../packSchema';

type PackFile =
  { ok: true; data: z.output<typeof quizPackImportSchema>; name: string } | { ok: false; message: string };

/** The questions in a file, and the name for those that bring none: that of the file. */
export async function readPackFile(file: File): Promise<PackFile> {
  let content: unknown;
  try {
    content = JSON.parse(await file.text());
  } catch {
    return { ok: false, message: translate('הקובץ אינו JSON תקין.') };
  }
  const { data } = quizPackImportSchema.safeParse(content);
  // safeParse doesn't throw; data is missing when the content fails the schema.
  if (!data) {
    const message = translate('הקובץ לא נראה כמו חבילת שאלות. כל שאלה צריכה q, answers (2 עד 4) ו-correct.');
    return { ok: false, message };
  }
  // The ending goes before the cut, so it takes none of the 60 letters.
  return { ok: true, data, name: cutText(file.name.replace(/\.json$/i, ''), 60) };
}
