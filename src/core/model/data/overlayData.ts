import type { AutomationRule } from '../automations/automations';
import { linkWidgetId } from '../widgets/widgetLinks';
import { type AppData, activeProfile, type Profile } from './appData';

/** What viewers may be told of an automation that a gift sets off. */
export type ShownRule = Pick<AutomationRule, 'id' | 'enabled' | 'name' | 'trigger' | 'value'>;

/**
 * The part of the setup that an overlay reads, and all that it gets. Keys, passwords and the addresses that automations
 * call stay away from it, and a busy overlay isn't given hundreds of rules to read whenever a switch is flipped.
 */
export interface OverlayData
  extends Pick<AppData, 'activeProfileId' | 'profiles' | 'links' | 'soundsEnabled'> {
  tts: Pick<AppData['tts'], 'enabled'>;
  wheel: Pick<AppData['wheel'], 'segments'>;
  automations: ShownRule[];
}

/** For the page with this link: the key of a single widget, `dock`, `scene-` and a profile's id, or none. */
export function overlayData(data: AppData, link = ''): OverlayData {
  const shown = sceneOf(data, link) ?? activeProfile(data);
  const isScene = link === '' || link.startsWith(scenePrefix);
  const isDock = link === 'dock';
  return {
    activeProfileId: data.activeProfileId,
    soundsEnabled: data.soundsEnabled,
    tts: { enabled: data.tts.enabled },
    // A single widget takes only its look from there.
    profiles: shown && !isDock ? [isScene ? shown : { ...shown, widgets: [] }] : [],
    wheel: { segments: isDock ? [] : data.wheel.segments },
    automations: isDock ? [] : data.automations.filter(isShown).map(shownPart),
    links: isScene ? [] : data.links.filter(({ id }) => id === linkWidgetId(link)),
  };
}

const scenePrefix = 'scene-';

/** The page tells only the beginning of a long id. */
const sceneOf = ({ profiles }: AppData, link: string): Profile | undefined =>
  link.startsWith(scenePrefix)
    ? profiles.find(({ id }) => id.startsWith(link.slice(scenePrefix.length)))
    : undefined;

const isShown = ({ enabled, trigger, value }: AutomationRule): boolean =>
  enabled && (trigger === 'gift_named' || trigger === 'gift_min') && value.trim() !== '';

const shownPart = ({ id, enabled, name, trigger, value }: AutomationRule): ShownRule => ({
  id,
  enabled,
  name,
  trigger,
  value,
});
