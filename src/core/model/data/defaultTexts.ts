import { translate, translatedOnce } from '../text/translate';
import { newWidget } from '../widgets/newWidget';
import type { WidgetKind } from '../widgets/widget';
import { widgetKindInfo } from '../widgets/widgetKinds';
import type { AppData } from './appData';
import { defaultAppData } from './defaultAppData';

/** Every text that the program itself writes into a section, in the language of now. */
const ownTexts = translatedOnce(() => {
  const texts = new Map<string, Set<string>>();
  for (const [section, value] of Object.entries(defaultAppData())) texts.set(section, textsIn(value));
  const widgets = (Object.keys(widgetKindInfo()) as WidgetKind[]).map(newWidget);
  textsIn(widgets, texts.get('profiles'));
  return texts;
});

function textsIn(value: unknown, texts = new Set<string>()): Set<string> {
  if (typeof value === 'string') texts.add(value);
  else if (value && typeof value === 'object') for (const part of Object.values(value)) textsIn(part, texts);
  return texts;
}

/**
 * A section as it is stored, with the texts that it began with in the language of now: the first start comes before
 * the choice of a language. What the streamer wrote stays, and a section without such texts is the same record.
 */
export function inOwnLanguage<S extends keyof AppData>(section: S, stored: AppData[S]): AppData[S] {
  const own = ownTexts().get(section);
  return own?.size ? retell(stored, own) : stored;
}

function retell<T>(value: T, own: ReadonlySet<string>): T {
  if (typeof value === 'string') {
    // Stored texts don't tell which meaning of a word they are, but only one of them stands in the section.
    const told = [translate(`${value}¦unit`), translate(value)].find(text => own.has(text));
    return (told ?? value) as T;
  }
  if (!value || typeof value !== 'object') return value;
  const parts = Object.entries(value).map(([key, part]) => [key, retell(part, own), part] as const);
  if (parts.every(([, told, part]) => told === part)) return value;
  return (
    Array.isArray(value)
      ? parts.map(([, told]) => told)
      : Object.fromEntries(parts.map(([key, told]) => [key, told]))
  ) as T;
}
