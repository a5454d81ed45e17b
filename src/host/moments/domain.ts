import type { HostContext } from '../contract';
import { tellEntrances } from './entrances';
import { tellLatest } from './latest';
import { tellLevelRises } from './levelRises';
import { tellTreasure } from './treasure';

/** What has just happened to viewers, for the widgets that celebrate it: who came in, who rose, who dropped a chest. */
export default function moments(context: HostContext) {
  tellEntrances(context);
  tellLevelRises(context);
  tellTreasure(context);
  tellLatest(context);
}
