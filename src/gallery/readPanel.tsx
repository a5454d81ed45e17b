import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import { loadWidgetFeature } from '@/overlay/stage/widgetFeatures';

export interface OfferedLook {
  /** What it sets, in short. */
  name: string;
  settings: WidgetSettings;
  /** Offered as a tile, and not as one of a few chips. */
  isDesign: boolean;
}

/** A text that the streamer may write. */
interface OfferedText {
  key: string;
  longest: number;
  /** A name, an address or a code. */
  isCode: boolean;
}

interface Offered {
  /** A new widget has the first one. */
  looks: OfferedLook[];
  texts: OfferedText[];
}

declare global {
  interface Window {
    /** By kind, what has been read. The stills check hands it on to the next page. */
    offeredLooks?: Partial<Record<WidgetKind, Offered>>;
  }
}

const readings = new Map<WidgetKind, Promise<Offered>>();

/**
 * What the settings panel of a kind offers. Each kind keeps it in its own way, so the panel is asked: out of sight every
 * tile and every chip is clicked and every text is written, and what that would set is noted.
 */
export function offeredBy(kind: WidgetKind): Promise<Offered> {
  const known = window.offeredLooks?.[kind];
  const reading = readings.get(kind) ?? (known ? Promise.resolve(known) : readPanel(kind));
  readings.set(kind, reading);
  return reading;
}

const unchosen = 'input[type="radio"]:not(:checked), .seg button:not([aria-pressed="true"])';
const writable = 'textarea, input:not([type]), input[type="text"]';
/** Longer than what a field for an emoji takes. */
const probe = 'a few words';
/** Where a text may be of any length. */
const longestOfAny = 60;

async function readPanel(kind: WidgetKind): Promise<Offered> {
  const feature = await loadWidgetFeature(kind);
  const panel = await feature?.panel();
  const element = document.createElement('div');
  element.hidden = true;
  document.body.append(element);
  const root = createRoot(element);
  let written: WidgetSettings = {};
  if (panel) {
    const widget = newWidget(kind);
    const view = (
      <panel.default
        widget={widget}
        all={[widget]}
        data={defaultAppData()}
        setSetting={(key, value) => {
          written[key] = value;
        }}
        setSettings={change => Object.assign(written, change)}
      />
    );
    flushSync(() => root.render(view));
  }

  const looks = new Map<string, OfferedLook>();
  const note = (settings: WidgetSettings, isDesign: boolean) => {
    const name =
      Object.entries(settings)
        .map(([key, value]) => (isDesign ? value : `${key}: ${value}`))
        .join(' ') || 'as a new one';
    if (!looks.has(name)) looks.set(name, { name, settings, isDesign });
  };
  note({}, true);
  for (const choice of element.querySelectorAll<HTMLElement>(unchosen)) {
    written = {};
    choice.click();
    if (Object.keys(written).length) note(written, choice.matches('.theme-tile *'));
  }

  const texts: OfferedText[] = [];
  for (const field of element.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>(writable)) {
    written = {};
    const isCode = !field.spellcheck || field.value.startsWith('!');
    write(field, probe);
    const [key] = Object.entries(written).find(([, value]) => value === probe) ?? [];
    if (key) texts.push({ key, longest: field.maxLength > 0 ? field.maxLength : longestOfAny, isCode });
  }
  root.unmount();
  element.remove();
  const offered = { looks: [...looks.values()], texts };
  window.offeredLooks = { ...window.offeredLooks, [kind]: offered };
  return offered;
}

/** As if it were typed: React hears of it only where the field itself has changed. */
function write(field: HTMLInputElement | HTMLTextAreaElement, text: string): void {
  Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), 'value')!.set!.call(field, text);
  field.dispatchEvent(new Event('input', { bubbles: true }));
}
