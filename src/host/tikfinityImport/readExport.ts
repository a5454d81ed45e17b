import { gunzipSync } from 'node:zlib';
import { isRecord, parseRecord } from '@/core/model/data/parseRecord';
import { clampNumber } from '@/core/model/text/format';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { isUsername, normalizeUsername } from '@/core/model/viewers/username';
import { fieldsOf, findPart, listOf } from './fields';
import { type ForeignSetup, type ForeignViewer, UnusableFile } from './foreignSetup';
import { readRules } from './readRules';
import { readSettings } from './readSettings';

/** 25 MiB; a file of exactly this size is taken. */
export const largestExport = 26_214_400;
const mostItems = 5000;
const mostPoints = 1_000_000_000;

/** How base64 of something begins that was encrypted with a password, as newer exports are. Only TikFinity knows theirs. */
const encrypted = /^\s*"?U2FsdGVkX1/;

const notAnExport = () => new UnusableFile(translate('הקובץ לא נראה כמו גיבוי של TikFinity.'));

/** Reads one export file, or throws an `UnusableFile` that tells why none of it can be taken. */
export function readExport(text: string): ForeignSetup {
  if (Buffer.byteLength(text) > largestExport)
    throw new UnusableFile(translate('הקובץ גדול מדי: קובץ ייצוא יכול להיות עד 25MB.'));
  if (encrypted.test(text))
    throw new UnusableFile(
      translate(
        'TikFinity הצפין את הקובץ הזה, ולכן אי אפשר לקרוא אותו כאן. את הסרטונים והצלילים אפשר להעלות ביד לספריית המדיה.',
      ),
    );
  const root = recordIn(text);
  if (!root) throw notAnExport();
  if ('tavroBackup' in root)
    throw new UnusableFile(translate('זה גיבוי של TAVRO. אפשר לשחזר אותו בכרטיס "גיבוי ושחזור".'));

  const list = (...names: string[]) => listOf(findPart(root, names, holdsRecords));
  const parts = {
    actions: list('actions', 'myactions', 'actionlist'),
    events: list('events', 'myevents', 'eventlist'),
    timers: list('timers', 'actiontimers', 'timerlist'),
    sounds: list('soundalerts', 'sounds', 'soundalertlist'),
  };
  const viewers = list('viewers', 'userpoints', 'viewerpoints', 'users').flatMap(readViewer);
  const settings = readSettings(root);
  const items = Object.values(parts).reduce((sum, part) => sum + part.length, 0);
  if (items === 0 && viewers.length === 0 && Object.keys(settings).length === 0) throw notAnExport();
  if (items > mostItems)
    throw new UnusableFile(translate('בקובץ יש {0} פריטים, יותר ממה שאפשר לייבא.', items));
  return { profile: profileOf(root), ...readRules(parts), viewers, settings };
}

/** As text, or packed so that it survives being sent around. */
function recordIn(text: string): Record<string, unknown> | null {
  const bare = text.replace(/^\ufeff/, '').trim();
  const record = parseRecord(bare);
  if (record || !/^[a-z\d+/\s]+=*$/i.test(bare)) return record;
  const bytes = Buffer.from(bare, 'base64');
  if (bytes[0] !== 0x1f || bytes[1] !== 0x8b) return parseRecord(bytes.toString('utf8'));
  try {
    return parseRecord(gunzipSync(bytes, { maxOutputLength: largestExport }).toString('utf8'));
  } catch {
    return null;
  }
}

const holdsRecords = (value: unknown): boolean => {
  const items = Array.isArray(value) ? value : isRecord(value) ? Object.values(value) : [];
  return items.length > 0 && items.every(isRecord);
};

function profileOf(root: unknown): string | null {
  const found = findPart(root, ['profilename', 'profile'], value => Boolean(value));
  const name = isRecord(found) ? fieldsOf(found).text('name', 'title', 'label') : found;
  return typeof name === 'string' || typeof name === 'number'
    ? cutText(String(name).trim(), 100) || null
    : null;
}

function readViewer(source: unknown): ForeignViewer[] {
  const fields = fieldsOf(source);
  const id = normalizeUsername(fields.text('username', 'uniqueid', 'user'));
  const figure = (...names: string[]) => clampNumber(fields.number(...names), 0, 0, mostPoints);
  const points = figure('points', 'balance');
  const coins = Math.round(figure('coins', 'totalcoins', 'diamonds'));
  if (!isUsername(id) || (points === 0 && coins === 0)) return [];
  return [{ id, name: cutText(fields.text('nickname', 'displayname', 'name'), 100) || id, points, coins }];
}
