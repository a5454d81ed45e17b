/*
 * Ties each service name to the type behind it; the registry uses these names as its keys, and
 * nothing of this is left at run time.
 */
import type { ChatBotService } from './chatBot/service';
import type { RoomService } from './connection/service';
import type { ListedViewersService } from './data/service';
import type { StrangersRules } from './data/strangersRules';
import type { FeedService } from './feed/service';
import type { GamesService } from './games/service';
import type { GiftAnimService } from './giftAnims/service';
import type { GoalsService } from './goals/service';
import type { MediaService } from './media/service';
import type { SessionsService } from './sessions/domain';
import type { PagesService } from './sockets/service';
import type { StreamService } from './stats/service';
import type { ViewersService } from './viewers/service';

/** What domains do for each other, each told in the folder of the domain that offers it. */
export interface HostServices {
  /**
   * A name listed here may not have been offered yet: `find` gives null until then, so a caller
   * needs `?.` or has to wait with `when`.
   */
  chatBot: ChatBotService;
  feed: FeedService;
  games: GamesService;
  giftAnims: GiftAnimService;
  goals: GoalsService;
  listedViewers: ListedViewersService;
  media: MediaService;
  pages: PagesService;
  room: RoomService;
  sessions: SessionsService;
  strangersRules: StrangersRules;
  /**
   * The sessions domain asks this one for the running stream, and takes a missing service for no
   * stream.
   */
  stream: StreamService;
  viewers: ViewersService;
}
