import { withSeams } from '@/core/model/text/longWords';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import './FilledText.css';

interface WholeNameProps {
  name: string;
  className?: string;
}

/** A viewer's name that is never cut off: in a place of `useFittedText` it takes as many lines as it needs. */
export const WholeName = ({ name, className = '' }: WholeNameProps) => (
  <strong className={`mo-sentence mo-name ${className}`} dir={firstStrongDirection(name)}>
    {withSeams(name)}
  </strong>
);
