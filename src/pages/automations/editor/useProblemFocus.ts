import { type RefObject, useLayoutEffect, useRef } from 'react';

/** Controls that are wrong themselves or stand inside something that is, and the box of a rule without steps. */
const faulty = [
  ...['input', 'select', 'textarea', 'button'].flatMap(kind => [
    `${kind}[aria-invalid="true"]`,
    `[data-invalid] ${kind}:not(:disabled)`,
  ]),
  '[data-missing]',
].join();

/** Leads to the first marked field, once the marks are drawn; `request` counts how often that was asked for. */
export function useProblemFocus(box: RefObject<HTMLElement | null>, request: number): void {
  const done = useRef(request);
  useLayoutEffect(() => {
    if (done.current === request) return;
    done.current = request;
    const first = box.current?.querySelector<HTMLElement>(faulty);
    first?.scrollIntoView({ block: 'center', behavior: 'smooth' });
    first?.focus({ preventScroll: true });
  }, [box, request]);
}
