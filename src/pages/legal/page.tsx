/*
 * Shows one of two legal documents, chosen by the doc prop, with a table of contents beside the
 * text. The tabs are plain links, so switching goes through the address and no state is kept here.
 * Contents and sections are drawn from the same array and meet in the anchor made from their
 * position.
 */
import type { MouseEvent } from 'react';
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import '@/core/kit/controls/Tabs.css';
import './legal.css';
import { privacyPolicy } from './privacyPolicy';
import { termsOfUse } from './termsOfUse';

/** Terms of use and privacy policy, each behind an address of its own. */
export default function Legal({ doc }: PageProps<'terms'>) {
  // Every value other than 'terms' shows the privacy policy.
  const isTerms = doc === 'terms';
  const { title, updated, intro, sections } = isTerms ? termsOfUse() : privacyPolicy();
  return (
    <div className="page">
      <PageHeader title={title} description={translate('עודכן לאחרונה: {0}', updated)} />
      <div className="tabs" role="tablist" aria-label={translate('מסמכים')}>
        <a role="tab" href="#/terms" aria-selected={isTerms}>
          {translate('תנאי שימוש')}
        </a>
        <a role="tab" href="#/privacy" aria-selected={!isTerms}>
          {translate('מדיניות פרטיות')}
        </a>
      </div>
      <div className="legal">
        <nav aria-label={translate('תוכן העניינים')}>
          {sections.map((section, place) => (
            <a
              key={section.title}
              href={isTerms ? '#/terms' : '#/privacy'}
              onClick={event => scrollTo(event, sectionAnchor(place))}
            >
              {section.title}
            </a>
          ))}
        </nav>
        <article>
          <p className="legal-intro">{intro}</p>
          {sections.map((section, place) => (
            <section key={section.title} id={sectionAnchor(place)}>
              <h2>{section.title}</h2>
              {section.paragraphs.map(paragraph => (
                <p key={paragraph}>{paragraph}</p>
              ))}
            </section>
          ))}
        </article>
      </div>
    </div>
  );
}

/**
 * Counts from 0, so the third section gets legal-2. Contents and article must go through the
 * sections in the same order, or the links lead to the wrong one.
 */
const sectionAnchor = (place: number) => `legal-${place}`;

/** The address names the document, and stays as it is. */
function scrollTo(event: MouseEvent, anchor: string): void {
  // The part after # already names the document, so it can't carry the section as well; the click
  // scrolls instead of navigating.
  event.preventDefault();
  document.getElementById(anchor)?.scrollIntoView({ behavior: 'smooth', block: 'start' });
}
