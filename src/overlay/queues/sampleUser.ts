import type { ChatUser } from '@/core/model/events/events';
import { translate, translatedOnce } from '@/core/model/text/translate';

const samples = [
  { id: 'noa', name: 'נועה' },
  { id: 'itay', name: 'איתי' },
  { id: 'dana', name: 'דנה' },
];

/** A viewer for previews; the index runs round the list both ways. */
export function sampleUser(index: number): ChatUser {
  const at = ((index % samples.length) + samples.length) % samples.length;
  const { id, name } = samples[at] ?? { id: 'x', name: 'צופה' };
  return { id, name: translate(name), avatar: '' };
}

/** Who stands in previews for the viewer of an event that hasn't come yet. */
export const sampleViewer = translatedOnce(
  (): ChatUser => ({ id: 'sample', name: translate('צופה לדוגמה'), avatar: '' }),
);
