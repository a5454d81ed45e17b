/** In milliseconds. Smaller numbers are counts, or a 0 that stands for never. */
const firstMoment = 1e12;
const momentName = /(^a|A)t$/;

/**
 * A game's record with every moment in it so much earlier, for when the computer's clock is set back. Moments are the
 * numbers in fields such as `endsAt` or `at`, also those in a list or a `Map` there. What holds none stays as it is.
 */
export function earlier<Value>(record: Value, ms: number): Value {
  /** What stands in several places of the record still is one and the same afterwards. */
  const moved = new Map<object, unknown>();

  function move(value: unknown, isMoment: boolean): unknown {
    if (typeof value === 'number') return isMoment && value > firstMoment ? value - ms : value;
    if (typeof value !== 'object' || value === null) return value;
    if (!moved.has(value)) moved.set(value, moveWithin(value, isMoment));
    return moved.get(value);
  }

  function moveWithin(value: object, isMoment: boolean): unknown {
    if (Array.isArray(value)) {
      const items = value.map(item => move(item, isMoment));
      return items.some((item, index) => item !== value[index]) ? items : value;
    }
    if (value instanceof Map) {
      const items = [...value].map(([key, item]) => [key, move(item, isMoment)] as const);
      return items.some(([key, item]) => item !== value.get(key)) ? new Map(items) : value;
    }
    if (Object.getPrototypeOf(value) !== Object.prototype) return value;
    const fields = Object.entries(value).map(([name, field]) => [
      name,
      field,
      move(field, momentName.test(name)),
    ]);
    return fields.some(([, field, next]) => field !== next)
      ? Object.fromEntries(fields.map(([name, , next]) => [name, next]))
      : value;
  }

  return move(record, false) as Value;
}
