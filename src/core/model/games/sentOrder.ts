import { isRecord } from '../data/parseRecord';

/**
 * A checked record with its keys in the order in which they were sent, and those that the schema has filled in behind
 * them: forms know by the text of a record that it has been saved, and schemas put keys in an order of their own.
 */
export function inSentOrder(checked: unknown, sent: unknown): unknown {
  if (Array.isArray(checked) && Array.isArray(sent)) {
    return checked.map((item, index) => inSentOrder(item, sent[index]));
  }
  if (!isRecord(checked) || !isRecord(sent)) return checked;
  const result: Record<string, unknown> = {};
  for (const key of [...Object.keys(sent), ...Object.keys(checked)]) {
    if (Object.hasOwn(checked, key)) result[key] = inSentOrder(checked[key], sent[key]);
  }
  return result;
}
