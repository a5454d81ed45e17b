import type { Section } from '../contract';

export interface KeptPeriod<Value> {
  /** Such as "2026-03": whoever sets the clock or travels comes back to the same. */
  name: string;
  value: Value;
}

/** A clock that is wrong for a moment begins a period that nobody has asked for, and the right one has to last. */
const periodsKept = 4;

/** What is gathered for a week or a month. The latest periods are kept, the current one first. */
export function keepPeriods<Value>(
  section: Section<readonly KeptPeriod<Value>[]>,
  nameOf: (at: number) => string,
  empty: () => Value,
) {
  return {
    /** Of those that are kept. */
    get names(): string[] {
      return section.get().map(({ name }) => name);
    },
    get: (): Value => section.get()[0]?.value ?? empty(),
    set(value: Value): void {
      const [current, ...others] = section.get();
      if (current) section.set([{ ...current, value }, ...others]);
    },
    /** To the period of that time. Answers whether it is another one. */
    turn(now: number): boolean {
      const name = nameOf(now);
      const periods = section.get();
      if (periods[0]?.name === name) return false;
      const next = periods.find(period => period.name === name) ?? { name, value: empty() };
      section.set([next, ...periods.filter(period => period !== next)].slice(0, periodsKept));
      return true;
    },
  };
}
