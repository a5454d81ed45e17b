/*
 * Lays out one numbered section of the rule form. The heading names the section for screen
 * readers, while the number is hidden from them.
 */
import { type ReactNode, useId } from 'react';

interface EditorSectionProps {
  number: number;
  title: string;
  description: string;
  children: ReactNode;
}

/** One part of the sentence that a rule is. */
export function EditorSection({ number, title, description, children }: EditorSectionProps) {
  // Several sections share the page, so the heading needs an id of its own per instance.
  const titleId = useId();
  return (
    <section className="rule-section" aria-labelledby={titleId}>
      <header>
        <span className="ordinal" aria-hidden="true">
          {number}
        </span>
        <h3 id={titleId}>{title}</h3>
        <p>{description}</p>
      </header>
      <div className="stack">{children}</div>
    </section>
  );
}
