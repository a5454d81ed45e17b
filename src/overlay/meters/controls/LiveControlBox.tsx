import type { ReactNode } from 'react';
import { translate } from '@/core/model/text/translate';
import './LiveControlBox.css';

interface LiveControlBoxProps {
  hint?: string;
  children: ReactNode;
}

/** Sets apart what changes the running stream at once from the settings around it. */
export const LiveControlBox = ({ hint, children }: LiveControlBoxProps) => (
  <div className="live-box">
    <div className="live-box-head">
      <strong>{translate('שליטה בשידור')}</strong>
      {hint && <span className="small muted">{hint}</span>}
    </div>
    {children}
  </div>
);
