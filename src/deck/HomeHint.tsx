import { useState } from 'react';
import { translate } from '@/core/model/text/translate';
import { store, stored } from './padStorage';

/** An iPad calls itself a Mac, but no Mac takes several fingers. */
const isApplePhone = (): boolean =>
  /iPhone|iPad|iPod/.test(navigator.userAgent) ||
  (navigator.platform === 'MacIntel' && navigator.maxTouchPoints > 1);

const isOnHomeScreen = (): boolean =>
  matchMedia('(display-mode: standalone)').matches ||
  (navigator as { standalone?: boolean }).standalone === true;

function isWanted(): boolean {
  const seen = stored('tavro.pad.homeHint');
  // Where nothing can be stored it would come back each time.
  return seen !== undefined && seen !== '1' && isApplePhone() && !isOnHomeScreen();
}

/** Tells once how the deck gets onto the home screen. */
export function HomeHint() {
  const [shown, setShown] = useState(isWanted);
  if (!shown) return null;
  const close = () => {
    setShown(false);
    store('tavro.pad.homeHint', '1');
  };
  return (
    <aside className="pad-hint">
      <p>{translate('לפתיחה כמו אפליקציה: לחץ על כפתור השיתוף בספארי ובחר "הוסף למסך הבית".')}</p>
      <button type="button" aria-label={translate('סגור')} onClick={close}>
        ✕
      </button>
    </aside>
  );
}
