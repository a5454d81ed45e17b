/*
 * Holds the shape and the shared texts of the legal documents.
 */
import { maker } from '@/core/model/service/maker';
import { translate } from '@/core/model/text/translate';

export interface LegalDocument {
  title: string;
  /** Of the last change. */
  updated: string;
  intro: string;
  /**
   * The page uses titles and paragraphs as React keys, so titles must differ within a document and
   * paragraphs within a section.
   */
  sections: { title: string; paragraphs: string[] }[];
}

/** Both documents change together. */
export const updatedText = () => translate('31 בדצמבר 2026');

/**
 * Needs both name and email; with one missing, the text says that no operator is given.
 */
export const contactText = () =>
  maker.name && maker.email
    ? translate(
        'את TAVRO מפעילה {0}. אפשר לכתוב לנו ל-{1}, ואנחנו עונים בתוך 14 ימים.',
        maker.name,
        maker.email,
      )
    : translate('עוד לא צוין מי מפעיל את העותק הזה של TAVRO ואיך יוצרים איתו קשר.');
