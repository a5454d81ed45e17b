import type { ComponentProps } from 'react';
import { browserStore } from '../browser/storage';
import type { Route } from '../routes';
import { type AnalyticsView, analyticsViewKey } from './analyticsView';

interface AnalyticsLinkProps extends Omit<ComponentProps<'a'>, 'href' | 'onClick'> {
  view: AnalyticsView;
}

const page: Route = 'analytics';

/** To the half of the analytics page that is meant, whichever was looked at last. */
export const AnalyticsLink = ({ view, ...link }: AnalyticsLinkProps) => (
  <a {...link} href={`#/${page}`} onClick={() => browserStore.write(analyticsViewKey, view)} />
);
