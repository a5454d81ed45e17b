import { isRecord } from '@/core/model/data/parseRecord';
import type { ChatUser } from '@/core/model/events/events';

const picture = (svg: string) => `data:image/svg+xml,${encodeURIComponent(svg)}`;

/** A portrait whose colours tell one viewer from another. */
export const faceOf = (hue: number) =>
  picture(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" fill="hsl(${hue} 70% 62%)"/><circle cx="20" cy="16" r="8" fill="#ffe0c2"/><path d="M4 40c2-12 9-15 16-15s14 3 16 15z" fill="hsl(${hue + 160} 60% 38%)"/><path d="M11 15c0-9 18-9 18 0-4-4-13-4-18 0z" fill="#3a2216"/></svg>`,
  );

const viewer = (name: string, avatar = faceOf(name.length * 47)): ChatUser => ({
  id: name.toLowerCase(),
  name,
  avatar,
});

/** Viewers as they come: with names that are hard to set, without a picture, and with one that has gone. */
export const hardPeople: readonly ChatUser[] = [
  viewer('Maximilian von Hohenberg 🇩🇪 der Große'),
  viewer('נועה'),
  viewer('🔥 ليلى 🔥', ''),
  viewer('המלך של הלילה 2024 Official'),
  viewer('👑✨🦄', picture('gone')),
  viewer('Xx_DarkWolfGamingOfficialChannel_xX'),
  { ...viewer('', ''), id: 'nameless' },
  viewer('Dana'),
];

/** The same record with one of them in the place of every viewer, the same one wherever a viewer comes up. */
export function withHardPeople<T>(record: T): T {
  const known = new Map<unknown, ChatUser>();
  const replace = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(replace);
    if (!isRecord(value)) return value;
    if (!('id' in value && 'name' in value && 'avatar' in value))
      return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, replace(part)]));
    const person = known.get(value.id) ?? hardPeople[known.size % hardPeople.length]!;
    known.set(value.id, person);
    return { ...value, ...person };
  };
  return replace(record) as T;
}
