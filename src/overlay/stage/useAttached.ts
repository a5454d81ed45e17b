import { type DependencyList, type RefObject, useLayoutEffect, useRef } from 'react';

interface Held {
  element: Element;
  dependencies: DependencyList;
  detach: () => void;
}

/**
 * Does something with an element for as long as it is there, also when it comes only later: many a view draws nothing
 * until there is something to show, and an effect that runs at the start would find no element and never run again.
 */
export function useAttached<Attached extends Element>(
  element: RefObject<Attached | null>,
  attach: (element: Attached) => () => void,
  dependencies: DependencyList,
): void {
  const held = useRef<Held | null>(null);
  useLayoutEffect(() => {
    const { current } = element;
    const old = held.current;
    if (
      old?.element === current &&
      dependencies.every((value, at) => Object.is(value, old?.dependencies[at]))
    )
      return;
    old?.detach();
    held.current = current && { element: current, dependencies, detach: attach(current) };
  });
  useLayoutEffect(
    () => () => {
      held.current?.detach();
      held.current = null;
    },
    [],
  );
}
