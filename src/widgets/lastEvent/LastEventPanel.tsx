/*
 * Builds the settings form of the last event widget: which event to show, its title, frame, colour
 * and side. The chosen kind drives the defaults of the other fields through lastEventKind, so that
 * the form shows what the widget will use while nothing has been set.
 */
import { colorOr, stringOr } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { lastEventKind } from './eventKinds';

/**
 * The first of each pair is what gets stored. It has to match the cases in rules.ts and the keys
 * in eventKinds.ts, since an unknown kind is shown as the last follower under a general label.
 */
const shownEvents = translatedOnce((): [kind: string, label: string][] => [
  ['follow', translate('העוקב האחרון')],
  ['like', translate('הלייק האחרון')],
  ['share', translate('השיתוף האחרון')],
  ['join', translate('הכניסה האחרונה')],
  ['gift', translate('המתנה האחרונה')],
  ['subscribe', translate('המנוי האחרון')],
  ['donation', translate('התרומה האחרונה')],
  ['topgifter', translate('התומך הגדול בשידור')],
]);

/**
 * `holo` is offered here but isn't in lastEventFrames; the widget checks for it before it asks
 * lastEventFrame for a drawn frame.
 */
const frames = translatedOnce((): [frame: string, label: string][] => [
  ['ring', translate('טבעת זוהרת')],
  ['fire', translate('אש')],
  ['neon', translate('ניאון')],
  ['rainbow', translate('קשת')],
  ['stars', translate('כוכבים')],
  ['moon', translate('ירח')],
  ['gifts', translate('המתנות שלו מסתובבות')],
  ['holo', translate('כרטיס הולוגרפי')],
]);

export default function LastEventPanel({ widget, setSetting }: SettingsPanelProps) {
  const { id, settings } = widget;
  const { text, select, toggle } = settingFields(widget, setSetting, stringOr);
  const kind = stringOr(settings.kind, 'follow');
  // Both change with the kind: the label serves as fallback and placeholder of the title, and the
  // colour stands in until one is picked.
  const { label, color } = lastEventKind(kind);
  return (
    <>
      {!id.startsWith('link-last-') && select('kind', translate('מה להציג'), { options: shownEvents() })}
      {text('title', translate('תווית'), {
        fallback: label,
        placeholder: label,
        hint: translate('ריק או "אחרון" מציג את התווית של סוג האירוע'),
        max: 500,
      })}
      {select('frame', translate('מסגרת'), {
        options: frames(),
        fallback: kind === 'topgifter' ? 'gifts' : 'ring',
      })}
      <HexColorField
        label={translate('צבע הטקסט והזוהר')}
        value={colorOr(settings.color, color)}
        onChange={picked => setSetting('color', picked, true)}
      />
      {toggle('reverse', translate('תמונה בצד השני'), { fallback: false })}
    </>
  );
}
