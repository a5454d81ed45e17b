/*
 * Lists a link card for every stage element, game and ready widget, with a way to the studio for
 * those who want it all in one link. The first two groups come from the fixed lists in `cards`.
 * The rest are built for each package in `packageOrder`, from the widget registry and the editor's
 * details of each kind.
 */
import { buttonClass } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import { kindsOfPackage, packageOrder, type WidgetPackage } from '@/core/model/widgets/widget';
import { widgetRegistry } from '@/core/model/widgets/widgetRegistry';
import type { PageProps } from '@/dashboard/pageContract';
import { GalleryHint } from '@/overlay/editing/gallerySync/GalleryHint';
import { ListedCards } from '@/overlay/editing/linkCard/ListedCards';
import type { ListedCard } from '@/overlay/editing/linkCard/listedCard';
import { widgetEditorMeta } from '@/overlay/editing/widgetEditorMeta';
import { gameLinkCards, packageLabels, stageLinkCards } from './cards';

/** A link of its own for every widget and game. */
export default function Overlays({ live, data, client }: PageProps<'overlays'>) {
  // Each `ListedCards` needs the same three props, so they are spread from one object.
  const page = { live, data, client };
  return (
    <div className="page">
      <PageHeader
        icon="layers"
        title={translate('אוברליים')}
        description={translate(
          'לכל ווידג׳ט יש לינק משלו: מעתיקים ומדביקים אותו כמקור ב-LIVE Studio או ב-OBS. רוצים הכל בלינק אחד? בונים אותו בסטודיו.',
        )}
        actions={
          <a className={buttonClass()} href="#/studio">
            <Icon name="studio" size={18} />
            {translate('הכל בלינק אחד (סטודיו)')}
          </a>
        }
      />
      <GalleryHint />
      <ListedCards {...page} cards={stageLinkCards()} />
      <ListedCards {...page} title={translate('משחקים')} cards={gameLinkCards()} />
      {packageOrder.map(name => {
        // A package with no ready widget gives an empty array, and then neither its heading nor an
        // empty group is drawn.
        const cards = readyCards(name);
        return (
          cards.length > 0 && <ListedCards key={name} {...page} title={packageLabels()[name]} cards={cards} />
        );
      })}
    </div>
  );
}

/**
 * Turns the kinds of a package into cards, in the order `kindsOfPackage` gives them. Kinds the
 * registry does not mark as ready are left out. The kind itself serves as the link key.
 */
function readyCards(name: WidgetPackage): ListedCard[] {
  const registry = widgetRegistry();
  return kindsOfPackage(name)
    .filter(kind => registry[kind].ready)
    .map(kind => {
      // A kind without a `cardHeight` gets 200, and `test` stays undefined for a kind that has
      // none.
      const { icon, test, cardHeight = 200 } = widgetEditorMeta[kind];
      return { linkKey: kind, title: registry[kind].name, icon, test, height: cardHeight };
    });
}
