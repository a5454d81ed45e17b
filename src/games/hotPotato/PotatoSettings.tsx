import { translate } from '@/core/model/text/translate';
import { GameLookPanel } from '@/overlay/party/GameLookPanel';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { potatoParty } from './party';

/** Sets up how the game looks on the stream. Its rules are set up on the games page. */
export default function PotatoSettings(props: SettingsPanelProps) {
  return <GameLookPanel {...props} game={potatoParty} holdLabel={translate('כמה זמן הטבלה נשארת')} />;
}
