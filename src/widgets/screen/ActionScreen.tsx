import { translate } from '@/core/model/text/translate';
import { screenNumberOf } from '@/core/model/widgets/widget';
import { useFittedText } from '@/overlay/moments/useFittedText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { ActionPlayView } from './ActionPlayView';
import './screen.css';

/** One of the eight action screens: it plays what automations and entrances send to its number, one after another. */
export default function ActionScreen({ widget, action, preview, onActionDone }: WidgetViewProps) {
  if (action)
    return (
      <ActionPlayView
        key={action.id}
        widgetId={widget.id}
        play={action}
        preview={preview}
        onDone={onActionDone}
      />
    );
  return preview ? <EmptyScreen screen={screenNumberOf(widget)} /> : null;
}

/** Where the screen stands, for whoever arranges the overlay. */
function EmptyScreen({ screen }: { screen: number }) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div className="sc-empty" data-noglow="">
      <div ref={place} className="sc-front">
        <strong>{translate('מסך פעולות {0}', screen)}</strong>
        <span>{translate('סרטונים וטקסט מהאוטומציות יוצגו כאן')}</span>
      </div>
    </div>
  );
}
