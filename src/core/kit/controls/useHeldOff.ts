import { type ComponentProps, useState } from 'react';

type ButtonEvents = Pick<ComponentProps<'button'>, 'onClick' | 'onFocus' | 'onBlur'>;

/**
 * What switches a button off. A browser takes the focus from a disabled one, and the keyboard would be nowhere after
 * every save: while it has the focus, it only looks and acts disabled.
 */
export function useHeldOff(off: boolean, { onClick, onFocus, onBlur }: ButtonEvents) {
  const [focused, setFocused] = useState(false);
  return {
    disabled: off && !focused,
    'aria-disabled': (off && focused) || undefined,
    onClick: (event => (off ? event.preventDefault() : onClick?.(event))) as ButtonEvents['onClick'],
    onFocus: (event => {
      setFocused(true);
      onFocus?.(event);
    }) as ButtonEvents['onFocus'],
    onBlur: (event => {
      setFocused(false);
      onBlur?.(event);
    }) as ButtonEvents['onBlur'],
  };
}
