import type { SettingsPanelProps } from '@/overlay/widgetContract';
import type { LeaderboardDesign } from '../themes';

export interface DesignOptionProps extends SettingsPanelProps {
  /** The one that the board is in. */
  design: LeaderboardDesign;
}
