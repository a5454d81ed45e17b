import { type RefObject, useEffect, useRef } from 'react';
import { useEscapeLayer } from '../kit/windows/keyLayers';

/** While active, a press outside the element and the Escape key dismiss it, before anything else hears of the key. */
export function useDismiss(element: RefObject<Element | null>, active: boolean, onDismiss: () => void): void {
  const latest = useRef(onDismiss);
  useEffect(() => {
    latest.current = onDismiss;
  });
  useEscapeLayer(active, onDismiss);
  useEffect(() => {
    if (!active) return;
    const onPress = ({ target }: PointerEvent) => {
      if (!element.current?.contains(target as Node)) latest.current();
    };
    window.addEventListener('pointerdown', onPress, true);
    return () => window.removeEventListener('pointerdown', onPress, true);
  }, [element, active]);
}
