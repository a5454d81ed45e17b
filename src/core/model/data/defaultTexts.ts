import { newTeams } from '../challenges/newTeams';
import { translatedOnce } from '../text/translate';
import { newWidget, widgetFromPreset } from '../widgets/newWidget';
import type { WidgetKind } from '../widgets/widget';
import { widgetPresets } from '../widgets/widgetCatalogue';
import { widgetKindInfo } from '../widgets/widgetKinds';
import type { AppData } from './appData';
import { defaultAppData } from './defaultAppData';
import { newRecordTexts } from './newRecordTexts';
import { type OwnTexts, ownTexts } from './ownTexts';

type Setup = Readonly<Record<keyof AppData, unknown>>;

/**
 * All that the program itself writes into the setup, by section. Setups keep these texts in Hebrew for years: one that the
 * program no longer writes stays in here, or whoever speaks another language would see it in Hebrew.
 */
export const defaultTexts = (): Setup => ({ ...firstTexts(), ...newRecordTexts() });

function firstTexts(): Setup {
  const data = defaultAppData();
  const kinds = (Object.keys(widgetKindInfo()) as WidgetKind[]).map(newWidget);
  const widgets = [...kinds, ...widgetPresets().flatMap(({ presets }) => presets.map(widgetFromPreset))];
  const moreScreens = [2, 3, 4, 5, 6, 7, 8].map(screen => ({
    name: `${widgetKindInfo().screen.name} ${screen}`,
  }));
  return {
    ...data,
    profiles: [...data.profiles, ...widgets, ...moreScreens],
    links: widgets,
    teams: [data.teams, newTeams()],
    giftBattle: [data.giftBattle, newTeams()],
  };
}

/** The same texts as they are kept, and in the language of now. `hebrew` are the `defaultTexts` in Hebrew. */
export function setupTexts(hebrew: Setup): (section: keyof AppData) => OwnTexts {
  const texts = translatedOnce(() => {
    const told = defaultTexts();
    return new Map(
      (Object.keys(hebrew) as (keyof AppData)[]).map(name => [name, ownTexts(hebrew[name], told[name])]),
    );
  });
  return section => texts().get(section)!;
}
