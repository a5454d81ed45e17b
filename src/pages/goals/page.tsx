/*
 * Renders the goals page: one card for each entry of goalCards, then a second section for the
 * meters and games that are ready. Both sections use the same LinkCard and differ in where title
 * and icon come from and in the tools passed as `extra`. Goal cards take theirs from cards.ts,
 * meter cards from the widget registry and the editor metadata.
 */
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import { goalKindList } from '@/core/model/widgets/widget';
import { widgetRegistry } from '@/core/model/widgets/widgetRegistry';
import type { PageProps } from '@/dashboard/pageContract';
import { LinkCard } from '@/overlay/editing/linkCard/LinkCard';
import { LinkCards } from '@/overlay/editing/linkCard/LinkCards';
import { testEvents } from '@/overlay/editing/linkCard/testEvents';
import { widgetEditorMeta } from '@/overlay/editing/widgetEditorMeta';
import { goalCards } from './cards';
import { GoalTools } from './GoalTools';
import { MeterTools } from './MeterTools';

/** A link for each goal of the stream, and for the meters and games that likes and gifts fill. */
export default function Goals({ live, data, client }: PageProps<'goals'>) {
  // Spread into the cards of both sections, so that they work from the same live state, data and
  // client.
  const page = { live, data, client };
  // Looked up by each card's test key; a card without a key passes undefined on.
  const events = testEvents();
  // Kinds that the registry doesn't mark as ready are left out; with none ready, the whole section
  // goes, heading included.
  const meters = goalKindList.filter(kind => widgetRegistry()[kind].ready);
  return (
    <div className="page">
      <PageHeader
        icon="target"
        title={translate('יעדים')}
        description={translate(
          'יעדים לשידור עם לינק לכל אחד: לייקים, עוקבים, מתנות, מתנה מסוימת ושיתופים. בגלגל השיניים בוחרים יעד, עיצוב, צבע וגופן.',
        )}
      />
      <LinkCards>
        {goalCards().map(({ linkKey, test, ...card }) => (
          <LinkCard
            key={linkKey}
            {...page}
            {...card}
            linkKey={linkKey}
            test={test && events[test]}
            extra={<GoalTools linkKey={linkKey} data={data} client={client} />}
          />
        ))}
      </LinkCards>
      {meters.length > 0 && (
        <section className="stack" aria-label={translate('מדים')}>
          <h2>{translate('מדים ומשחקי לייקים')}</h2>
          <LinkCards>
            {meters.map(kind => {
              // A kind without a height of its own gets 220; the goal cards above pass no height
              // at all.
              const { icon, test, cardHeight = 220 } = widgetEditorMeta[kind];
              return (
                <LinkCard
                  key={kind}
                  {...page}
                  linkKey={kind}
                  title={widgetRegistry()[kind].name}
                  icon={icon}
                  test={test && events[test]}
                  height={cardHeight}
                  extra={<MeterTools kind={kind} data={data} />}
                />
              );
            })}
          </LinkCards>
        </section>
      )}
    </div>
  );
}
