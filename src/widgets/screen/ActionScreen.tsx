import { translate } from '@/core/model/text/translate';
import { screenNumberOf } from '@/core/model/widgets/widget';
import { ClipPlace } from '@/overlay/clips/ClipPlace';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { ActionPlayView } from './ActionPlayView';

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
  return preview ? (
    <ClipPlace
      at="top"
      title={translate('מסך פעולות {0}', screenNumberOf(widget))}
      hint={translate('סרטונים וטקסט מהאוטומציות יוצגו כאן')}
      rgb="110, 231, 210"
    />
  ) : null;
}
