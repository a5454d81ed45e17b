/*
 * Plays the current entrance, or in a preview without one marks the place where it will appear.
 */
import { translate } from '@/core/model/text/translate';
import { ClipPlace } from '@/overlay/clips/ClipPlace';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { VipPlayView } from './VipPlayView';

/** Regular viewers enter with their own clips, one after another. */
export default function VipZone({ widget, vip, preview, onVipDone }: WidgetViewProps) {
  // A missing setting counts as on.
  const showText = widget.settings.showText !== false;
  // The key gives each entrance its own timer and failed state.
  if (vip) return <VipPlayView key={vip.id} play={vip} {...{ showText, preview }} onDone={onVipDone} />;
  return preview ? (
    <ClipPlace
      at="bottom"
      title={translate('אזור כניסות VIP')}
      hint={translate('הסרטון האישי של כל צופה יוצג כאן')}
    />
  ) : null;
}
