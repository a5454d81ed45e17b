import { isRecord } from '@/core/model/data/parseRecord';
import { worded } from './words';

interface Hardness {
  name: string | null;
  figure: number | null;
}

/**
 * What the address asks of all that exhibits show: `&name=` gives every viewer that name, `&figure=2147483647` makes
 * each amount that large. It may change while the page is open.
 */
function hardness(): Hardness {
  const query = new URLSearchParams(location.search);
  return { name: query.get('name'), figure: query.has('figure') ? Number(query.get('figure')) : null };
}

const amounts = new Set(
  [
    'coins value score points pot amount bid bet delta total entries target price minGift',
    'likes follows shares viewers peakViewers messages gifts followers cost goal streak contributed',
  ].flatMap(line => line.split(' ')),
);

/** The same record, and the same object where nothing is asked. */
export function asAsked<T>(plain: T): T {
  const record = worded(plain);
  const asked = hardness();
  return asked.name === null && asked.figure === null ? record : (replaced(record, asked) as T);
}

function replaced(value: unknown, asked: Hardness): unknown {
  if (Array.isArray(value)) return value.map(each => replaced(each, asked));
  if (!isRecord(value)) return value;
  const { name, figure } = asked;
  const entries = Object.entries(value).map(([key, part]) => [
    key,
    typeof part === 'number' && figure !== null && amounts.has(key) && part !== 0
      ? figure
      : replaced(part, asked),
  ]);
  const record = Object.fromEntries(entries);
  const isViewer = 'id' in record && typeof record.name === 'string' && 'avatar' in record;
  if (!isViewer || name === null) return record;
  return { ...record, name, ...(name ? {} : { avatar: '' }) };
}
