/*
 * Picks the tools for one goal by the key of its link. Each goal gets a demo button, and next to
 * it a way to start counting again: counter tools for 'goal-custom', a reset of its own for
 * 'goal-subs', and resetGoal for the others.
 */
import { Button } from '@/core/kit/controls/Button';
import { translate } from '@/core/model/text/translate';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import type { PageProps } from '@/dashboard/pageContract';
import { CounterTools } from '@/overlay/meters/controls/CounterTools';
import { SubsReset } from '@/overlay/meters/controls/SubsReset';
import { DemoButton } from './DemoButton';
import { resetGoal } from './resetGoal';

interface GoalToolsProps extends Pick<PageProps<'goals'>, 'data' | 'client'> {
  linkKey: string;
}

/** Shows a goal at work, and lets it count anew in the way of what it counts. */
export function GoalTools({ linkKey, data, client }: GoalToolsProps) {
  switch (linkKey) {
    // The counter's name comes from the settings of the link's widget, and is undefined if no
    // widget is found.
    case 'goal-custom':
      return (
        <>
          <DemoButton linkKey={linkKey} />
          <CounterTools compact name={linkWidget(data, linkKey)?.settings.counter} />
        </>
      );
    case 'goal-subs':
      return (
        <>
          <DemoButton linkKey={linkKey} />
          <SubsReset />
        </>
      );
    // Hands over getState itself rather than its result, so resetGoal can read the state when it
    // needs it.
    default:
      return (
        <>
          <DemoButton linkKey={linkKey} done={translate('היעד מתמלא עכשיו בשידור ומתרוקן חזרה')} />
          <Button
            size="sm"
            variant="ghost"
            icon="refresh"
            onClick={() => void resetGoal(linkKey, client.getState)}
          >
            {translate('אפס')}
          </Button>
        </>
      );
  }
}
