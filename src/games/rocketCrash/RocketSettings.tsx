import { translate } from '@/core/model/text/translate';
import { GameLookPanel } from '@/overlay/party/GameLookPanel';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { rocketParty } from './party';

/** Sets up how the game looks on the stream. Its rules are set up on the games page. */
export default function RocketSettings(props: SettingsPanelProps) {
  return (
    <GameLookPanel
      {...props}
      game={rocketParty}
      holdLabel={translate('כמה זמן התוצאות נשארות אחרי הסיבוב האחרון')}
    />
  );
}
