import { type ComponentType, type LazyExoticComponent, lazy, Suspense } from 'react';
import { Failsafe } from '@/core/browser/Failsafe';
import { untilLoaded } from '@/core/browser/untilLoaded';
import { translate } from '@/core/model/text/translate';
import type { WidgetKind } from '@/core/model/widgets/widget';
import { loadWidgetFeature } from '@/overlay/stage/widgetFeatures';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { PanelFields } from './PanelFields';

type Panel = ComponentType<SettingsPanelProps>;

const loadPanel = (kind: WidgetKind): Promise<{ default: Panel }> =>
  untilLoaded(async () => (await (await loadWidgetFeature(kind))?.panel()) ?? { default: () => null });

const panels = new Map<WidgetKind, LazyExoticComponent<Panel>>();

function panelOf(kind: WidgetKind): LazyExoticComponent<Panel> {
  const panel = panels.get(kind) ?? lazy(() => loadPanel(kind));
  panels.set(kind, panel);
  return panel;
}

interface KindSettingsPanelProps extends SettingsPanelProps {
  /** Another kind's panel, for a widget that shows what widgets of that kind do. */
  kind?: WidgetKind;
}

/**
 * What a widget shows and does, edited by the panel of its kind. Where a panel can't read a
 * widget's settings, the page around it goes on.
 */
export function KindSettingsPanel({ kind, ...props }: KindSettingsPanelProps) {
  const Panel = panelOf(kind ?? props.widget.kind);
  return (
    <PanelFields>
      <Failsafe retryOn={props.widget}>
        <Suspense fallback={<p className="muted">{translate('טוען…')}</p>}>
          <Panel {...props} />
        </Suspense>
      </Failsafe>
    </PanelFields>
  );
}
