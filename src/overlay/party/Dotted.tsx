import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import './party.css';

/** A line whose parts have dots between them, "·": where it goes on in the next one, that doesn't begin with a dot. */
export const Dotted = ({ children }: { children: ReactNode }) => withDots(children);

const withDots = (node: ReactNode): ReactNode =>
  Children.map(node, child => {
    if (typeof child === 'string') return dotted(child);
    return isValidElement<{ children?: ReactNode }>(child) && child.type === Fragment
      ? withDots(child.props.children)
      : child;
  });

const dotted = (text: string): ReactNode =>
  text.split(/\s*·\s*/).map((part, place) => (
    <Fragment key={place}>
      {place > 0 && <Dot />}
      {part}
    </Fragment>
  ));

/** Drawn behind a blank: where the line ends there, the blank is gone, and the dot with it. */
const Dot = () => (
  <>
    <span className="pk-dot"> </span>
    <span className="pk-dot-sign">· </span>
  </>
);
