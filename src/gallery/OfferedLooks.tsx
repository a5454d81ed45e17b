import {
  type ComponentType,
  lazy,
  type ReactNode,
  Suspense,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import { loadWidgetFeature } from '@/overlay/stage/widgetFeatures';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

export interface OfferedLook {
  /** What it sets, in short. */
  name: string;
  settings: WidgetSettings;
  /** Offered as a tile, and not as one of a few chips. */
  isDesign: boolean;
}

declare global {
  interface Window {
    /** By kind, what has been read. The stills check hands it on to the next page. */
    offeredLooks?: Partial<Record<WidgetKind, OfferedLook[]>>;
  }
}

interface OfferedLooksProps {
  kind: WidgetKind;
  /** A new widget has the first look. */
  children: (looks: OfferedLook[]) => ReactNode;
}

/**
 * The looks that the settings panel of a kind offers. Each kind keeps them in its own way, so the panel is asked: out
 * of sight every tile and every chip is clicked, and what it would set is noted.
 */
export function OfferedLooks({ kind, children }: OfferedLooksProps) {
  const [looks, setLooks] = useState(() => window.offeredLooks?.[kind]);
  const Panel = useMemo(() => lazy(() => panelOf(kind)), [kind]);
  if (looks) return children(looks);
  return (
    // The stills check waits for as long as there is one of these.
    <div data-unread hidden>
      <Suspense>
        <PanelReader kind={kind} Panel={Panel} onRead={setLooks} />
      </Suspense>
    </div>
  );
}

async function panelOf(kind: WidgetKind): Promise<{ default: ComponentType<SettingsPanelProps> }> {
  const feature = await loadWidgetFeature(kind);
  return (await feature?.panel()) ?? { default: () => null };
}

const unchosen = 'input[type="radio"]:not(:checked), .seg button:not([aria-pressed="true"])';

interface PanelReaderProps {
  kind: WidgetKind;
  Panel: ComponentType<SettingsPanelProps>;
  onRead: (looks: OfferedLook[]) => void;
}

function PanelReader({ kind, Panel, onRead }: PanelReaderProps) {
  const element = useRef<HTMLDivElement>(null);
  const written = useRef<WidgetSettings>({});
  const [widget] = useState(() => newWidget(kind));

  useEffect(() => {
    const looks = new Map<string, OfferedLook>();
    const note = (settings: WidgetSettings, isDesign: boolean) => {
      const name =
        Object.entries(settings)
          .map(([key, value]) => (isDesign ? value : `${key}: ${value}`))
          .join(' ') || 'as a new one';
      if (!looks.has(name)) looks.set(name, { name, settings, isDesign });
    };
    note({}, true);
    for (const choice of element.current!.querySelectorAll<HTMLElement>(unchosen)) {
      written.current = {};
      choice.click();
      if (Object.keys(written.current).length) note(written.current, choice.matches('.theme-tile *'));
    }
    window.offeredLooks = { ...window.offeredLooks, [kind]: [...looks.values()] };
    onRead([...looks.values()]);
  }, [kind, onRead]);

  return (
    <div ref={element}>
      <Panel
        widget={widget}
        all={[widget]}
        data={defaultAppData()}
        setSetting={(key, value) => {
          written.current[key] = value;
        }}
        setSettings={change => Object.assign(written.current, change)}
      />
    </div>
  );
}
