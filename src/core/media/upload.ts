import { parseRecord } from '../model/data/parseRecord';
import { translate } from '../model/text/translate';
import { unseenVideo } from './clips/fileTrouble';

export interface UploadResult {
  ok: boolean;
  /** Where the file is served; empty when it isn't. */
  url: string;
  name: string;
  /** In words for the streamer: why it failed, or what is wrong with the file all the same. */
  message: string;
}

export const unsupportedType = (): string => translate('סוג קובץ לא נתמך');
export const tooLarge = (): string => translate('הקובץ גדול מ-300MB');

/** Sends a file to the library by itself, since only this kind of request tells how far it has come. */
export function uploadMediaFile(
  file: File,
  folder: string,
  onProgress: (sentBytes: number) => void,
): Promise<UploadResult> {
  return new Promise(resolve => {
    const request = new XMLHttpRequest();
    const finish = (status: number, body: string) => resolve(readAnswer(file.name, status, body));
    request.upload.addEventListener('progress', ({ loaded }) => onProgress(loaded));
    request.addEventListener('load', () => finish(request.status, request.responseText));
    request.addEventListener('error', () => finish(0, ''));
    request.addEventListener('abort', () => finish(0, ''));
    request.open('POST', '/api/media');
    request.setRequestHeader('x-filename', headerText(file.name));
    request.setRequestHeader('x-folder', headerText(folder));
    request.setRequestHeader('content-type', 'application/octet-stream');
    request.send(file);
  });
}

/** Some systems let a name hold half a character, which can't be written as an address. */
const headerText = (text: string): string => encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\ufffd'));

function readAnswer(localName: string, status: number, body: string): UploadResult {
  const answer = parseRecord(body) ?? {};
  const url = typeof answer.url === 'string' ? answer.url : '';
  const ok = answer.ok === true && url !== '';
  return {
    ok,
    url,
    name: typeof answer.name === 'string' ? answer.name : localName,
    message: ok ? doubtText(answer.message) : failureText(status, answer.message),
  };
}

const doubtText = (message: unknown): string => (message === 'foreign film' ? unseenVideo() : '');

function failureText(status: number, message: unknown): string {
  if (message === 'unsupported file type') return unsupportedType();
  if (status === 413) return tooLarge();
  if (status === 0) return translate('האפליקציה לא עונה. ודא שהיא פועלת ונסה שוב');
  return translate('ההעלאה נכשלה');
}
