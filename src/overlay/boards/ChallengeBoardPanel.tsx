/*
 * Builds the settings of a challenge's board from the widget's kind and hands each change to
 * `setSetting`. Theme and idle switch are there for all board kinds; the rest depends on the kind.
 */
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { challengeBoardLooks, isBoardKind } from './themes';

/** How a challenge's board looks, and when it is on the stream. Its rules are set on the challenges page. */
export default function ChallengeBoardPanel({ widget, setSetting }: SettingsPanelProps) {
  // Only `'hide'` turns the idle switch off. A widget that has no such setting yet therefore shows
  // as on, and the first press writes `hide`.
  const { kind, settings } = widget;
  // Also narrows `kind` for the lookup of the looks below, so it has to come first.
  if (!isBoardKind(kind)) return null;
  const { seg, text } = settingFields(widget, setSetting);
  const { choices, fallback } = challengeBoardLooks()[kind];
  // A coin challenge has a title and a colour of its own here. For the other boards the closing
  // note points to the challenges page for teams, colours and gifts.
  const isOfCoins = kind === 'coinChallenge';
  return (
    <>
      {seg('theme', translate('עיצוב'), { options: choices, fallback })}
      {kind === 'teams' && (
        <p className="dim small">{translate('בשלוש או ארבע קבוצות, עיצוב הלשוניות מוצג ככרטיסים.')}</p>
      )}
      {isOfCoins && text('title', translate('כותרת (ריק: הכותרת מהאתגר)'), { max: 40 })}
      {isOfCoins && (
        <HexColorField
          label={translate('צבע')}
          value={nonEmptyOr(settings.color, '#ffb648')}
          onChange={color => setSetting('color', color, true)}
        />
      )}
      <SwitchRow
        title={translate('להציג לפני שהאתגר מתחיל')}
        description={translate('כבוי: הרכיב מופיע בשידור רק כשהאתגר רץ, ונעלם כשזמן התוצאה נגמר.')}
        checked={settings.idle !== 'hide'}
        onChange={on => setSetting('idle', on ? 'show' : 'hide')}
      />
      <p className="dim small">
        {isOfCoins
          ? translate('הזמן, מספר המקומות בלוח והיעד מוגדרים במסך האתגרים.')
          : translate('הקבוצות, הצבעים, המתנות והזמן מוגדרים במסך האתגרים.')}
      </p>
    </>
  );
}
