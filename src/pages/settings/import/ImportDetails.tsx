import { translate } from '@/core/model/text/translate';

interface ImportDetailsProps {
  title: string;
  items: readonly string[];
}

/** What was left out, for whoever wants to know. */
export const ImportDetails = ({ title, items }: ImportDetailsProps) => (
  <details className="import-details">
    <summary>{title}</summary>
    <ul>
      {items.map((item, i) => (
        <li key={i}>{translate(item)}</li>
      ))}
    </ul>
  </details>
);
