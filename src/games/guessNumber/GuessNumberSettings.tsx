/*
 * Adds one choice to the look panel that party games share: whether the studio's sample shows a
 * round of chat guesses or of gifts.
 */
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import { GameLookPanel } from '@/overlay/party/GameLookPanel';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { guessParty } from './party';

/** Sets up how the game looks on the stream. It is played on the games page. */
export default function GuessNumberSettings(props: SettingsPanelProps) {
  // The field writes through setSetting into this widget's settings, under sampleMode, and its
  // stored values are chat and gift.
  const { seg } = settingFields(props.widget, props.setSetting);
  return (
    <GameLookPanel {...props} game={guessParty} holdLabel={translate('כמה זמן הזוכה נשאר')}>
      {seg('sampleMode', translate('הדוגמה בסטודיו'), {
        options: [
          ['chat', translate('ניחושים בצ׳אט')],
          ['gift', translate('מתנות')],
        ],
        hint: translate('רק לתצוגה המקדימה: איך נראה משחק צ׳אט או משחק מתנות'),
      })}
    </GameLookPanel>
  );
}
