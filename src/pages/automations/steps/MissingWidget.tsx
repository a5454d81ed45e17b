import type { ReactNode } from 'react';
import { Notice } from '@/core/kit/Notice';
import { fullStop } from '@/core/model/text/fullStop';
import { translate } from '@/core/model/text/translate';

/** Says that the profile on air doesn't show what a step changes, and leads to where it can be added. */
export const MissingWidget = ({ children }: { children: ReactNode }) => (
  <Notice kind="warn">
    {children} <a href="#/studio">{translate('הוסף אותו בסטודיו')}</a>
    {fullStop()}
  </Notice>
);
