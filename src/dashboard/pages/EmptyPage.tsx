/*
 * Draws a header and one card for a route that it looks up on each render. Title and icon come
 * from the navigation entry whose id is the route, while the body text is keyed by the route's
 * folder. A lookup that finds nothing falls through to the next source instead of failing.
 */
import { Card } from '@/core/kit/Card';
import { EmptyState } from '@/core/kit/EmptyState';
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import { defaultNavLayout, settingsEntry } from '../navigation/screens';
import { pageFolder, type Route } from '../pageContract';
import { emptyPages } from './emptyPages';

const screens = [...defaultNavLayout.flatMap(group => group.screens), settingsEntry];
/**
 * Asked only for a route without a navigation entry, since a screen's label wins.
 */
const legalTitles: Partial<Record<Route, string>> = { terms: 'תנאי שימוש', privacy: 'פרטיות' };

/** Stands in for a page that isn't made yet: it says so, and what the page will be for. */
export function EmptyPage({ route }: { route: Route }) {
  const screen = screens.find(({ id }) => id === route);
  return (
    <div className="page">
      <PageHeader title={translate(screen?.label ?? legalTitles[route] ?? '')} />
      <Card>
        <EmptyState icon={screen?.icon ?? 'info'} title={translate('הדף הזה עוד בבנייה')}>
          {translate(emptyPages[pageFolder(route)] ?? '')}
        </EmptyState>
      </Card>
    </div>
  );
}
