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

interface OfferedLooksProps {
  kind: WidgetKind;
  /** The settings that make each look; a new widget has the first. */
  children: (looks: WidgetSettings[]) => ReactNode;
}

/**
 * The looks that the settings panel of a kind offers. Each kind keeps them in its own way, so the panel is asked: out
 * of sight every tile is clicked, and what it would set is noted.
 */
export function OfferedLooks({ kind, children }: OfferedLooksProps) {
  const [looks, setLooks] = useState<WidgetSettings[]>();
  const Panel = useMemo(() => lazy(() => panelOf(kind)), [kind]);
  if (looks) return children(looks);
  return (
    <Suspense>
      <PanelReader kind={kind} Panel={Panel} onRead={setLooks} />
    </Suspense>
  );
}

async function panelOf(kind: WidgetKind): Promise<{ default: ComponentType<SettingsPanelProps> }> {
  const feature = await loadWidgetFeature(kind);
  return (await feature?.panel?.()) ?? { default: () => null };
}

interface PanelReaderProps {
  kind: WidgetKind;
  Panel: ComponentType<SettingsPanelProps>;
  onRead: (looks: WidgetSettings[]) => void;
}

function PanelReader({ kind, Panel, onRead }: PanelReaderProps) {
  const element = useRef<HTMLDivElement>(null);
  const written = useRef<WidgetSettings>({});
  const [widget] = useState(() => newWidget(kind));

  useEffect(() => {
    const looks = [{}];
    for (const tile of element.current!.querySelectorAll<HTMLElement>('.theme-tile input:not(:checked)')) {
      written.current = {};
      tile.click();
      looks.push(written.current);
    }
    onRead(looks);
  }, [onRead]);

  return (
    <div ref={element} hidden>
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
