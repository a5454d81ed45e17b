import { GameLookPanel } from '@/overlay/party/GameLookPanel';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { bingoParty } from './party';

/** Sets up how the card looks on the stream. What stands on it is set up on the games page. */
export default function BingoSettings(props: SettingsPanelProps) {
  return <GameLookPanel {...props} game={bingoParty} />;
}
