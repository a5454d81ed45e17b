import { type Answer, readHost, sendHost, writeHost } from '@/core/host/hostRequest';
import { isRecord } from '@/core/model/data/parseRecord';
import { translate } from '@/core/model/text/translate';

/** A font that the streamer uploaded. */
export interface CustomFont {
  /** The host's name for it; settings refer to it as `font:` and this name. */
  file: string;
  name: string;
}

const isFont = (entry: unknown): entry is CustomFont =>
  isRecord(entry) && typeof entry.file === 'string' && typeof entry.name === 'string';

/** In the host's order; none when the host can't say. */
export async function listCustomFonts(): Promise<CustomFont[]> {
  const { fonts } = await readHost('/api/fonts');
  return Array.isArray(fonts) ? fonts.filter(isFont) : [];
}

export const uploadFont = (file: File): Promise<Answer<{ font: Partial<CustomFont> }>> =>
  sendHost(
    '/api/fonts',
    { method: 'POST', headers: { 'x-filename': encodeURIComponent(file.name) }, body: file },
    () => translate('הגופן לא הועלה. ודא שהאפליקציה פועלת.'),
  );

export const deleteFont = (file: string): Promise<Answer> =>
  writeHost('DELETE', `/api/fonts/${encodeURIComponent(file)}`);
