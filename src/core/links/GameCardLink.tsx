import type { ComponentProps } from 'react';
import { gameNames } from '../model/games/gameNames';
import type { WidgetKind } from '../model/widgets/widget';
import type { Route } from '../routes';
import { isGameKind } from './gameAnchor';
import { jumpTo } from './jumpTarget';

interface GameCardLinkProps extends Omit<ComponentProps<'a'>, 'href' | 'onClick'> {
  kind: WidgetKind;
  page?: Route;
}

/** From what a widget shows to the card where it is run; only to its page for what has no card of a game. */
export const GameCardLink = ({ kind, page = 'games', ...link }: GameCardLinkProps) => (
  <a
    {...link}
    href={`#/${page}`}
    onClick={event => {
      if (!isGameKind(kind)) return;
      event.preventDefault();
      jumpTo(page, gameNames[kind].card, kind);
    }}
  />
);
