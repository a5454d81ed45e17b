import { isRecord } from '@/core/model/data/parseRecord';

/**
 * What the address asks of all that exhibits show: `&name=` gives every viewer that name, `&figure=2147483647` makes
 * each amount that large.
 */
const query = new URLSearchParams(location.search);
const name = query.get('name');
const figure = query.has('figure') ? Number(query.get('figure')) : null;

const amounts = new Set(
  [
    'coins value score points pot amount bid bet delta total entries target price minGift',
    'likes follows shares viewers peakViewers messages gifts followers cost goal streak contributed',
  ].flatMap(line => line.split(' ')),
);

/** The same record, and the same object where nothing is asked. */
export function asAsked<T>(record: T): T {
  return name === null && figure === null ? record : (replaced(record) as T);
}

function replaced(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(replaced);
  if (!isRecord(value)) return value;
  const entries = Object.entries(value).map(([key, part]) => [
    key,
    typeof part === 'number' && figure !== null && amounts.has(key) && part !== 0 ? figure : replaced(part),
  ]);
  const record = Object.fromEntries(entries);
  const isViewer = 'id' in record && typeof record.name === 'string' && 'avatar' in record;
  if (!isViewer || name === null) return record;
  return { ...record, name, ...(name ? {} : { avatar: '' }) };
}
