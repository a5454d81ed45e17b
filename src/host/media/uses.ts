/*
 * Finds stored file names by searching the JSON text of each record, not by knowing its fields.
 * Every record is looked through together with a phrase for its place, and the result maps a file
 * name to its places in the order of the search. Files without a use have no entry.
 */
import type { AppData } from '@/core/model/data/appData';
import type { ShopItem } from '@/core/model/media/media';
import { fileNameInText } from '@/core/model/media/mediaNames';
import { isolateText } from '@/core/model/text/textDirection';
import type { HostContext } from '../contract';
import { storedName } from './receive';

/**
 * Where each file of the library is used, in words for the streamer. Everything that is stored is looked through,
 * whatever field holds the address: a file that is called unused may be deleted without a warning.
 */
export function usesOfMedia(
  { profiles, links, vips, automations, donations, deck, giftChallenges, ...others }: AppData,
  shop: readonly ShopItem[],
  translate: HostContext['translate'],
): Map<string, string[]> {
  const uses = new Map<string, string[]>();
  const look = (place: string, stored: unknown) => {
    // `filesIn` gives a set, so a file that one record names twice gets its place only once.
    for (const file of filesIn(stored)) uses.set(file, [...(uses.get(file) ?? []), place]);
  };

  for (const vip of vips) look(translate('כניסת VIP: {0}', isolateText(vip.name || vip.handle)), vip);
  for (const rule of automations) look(translate('אוטומציה: {0}', isolateText(rule.name)), rule);
  for (const { name, widgets } of profiles) {
    for (const widget of widgets)
      look(translate('מסך לייב: {0} ({1})', isolateText(widget.name), isolateText(name)), widget);
  }
  for (const widget of links) look(translate('אוברליי: {0}', isolateText(widget.name)), widget);
  for (const rule of donations.rules) look(translate('תרומות: {0}', isolateText(rule.name)), rule);
  for (const { name, buttons } of deck.pages) {
    // An empty place in the deck is `null`; it takes the page's name and yields no files.
    for (const button of buttons)
      look(translate('סטרים דק: {0}', isolateText(button?.label || name)), button);
  }
  for (const item of giftChallenges.items) {
    look(translate('אתגר מתנות: {0}', isolateText(item.name || item.gift)), item);
  }
  for (const item of shop) look(translate('אנימציות לבחירה: {0}', fileNameInText(item.name)), item);
  // What wasn't taken out by name above ends up here, so a new part of the data is searched
  // without a change to this function.
  look(translate('הגדרות'), others);
  return uses;
}

const everyName = new RegExp(storedName, 'g');

/**
 * `match` answers null when nothing is found, which makes an empty set.
 */
const filesIn = (stored: unknown): Set<string> => new Set(JSON.stringify(stored).match(everyName));
