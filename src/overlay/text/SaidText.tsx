import { RichText } from './RichText';

interface SaidTextProps {
  text: string;
  className?: string;
}

/** What a viewer wrote. It runs as its words do: "@noa_live תודה" is Hebrew, though it begins with a Latin name. */
export const SaidText = ({ text, className }: SaidTextProps) => (
  <RichText runs={[{ text, bold: false, color: null }]} className={className} whole />
);
