/*
 * Shows one effect as a switch, reading its state through leaderboardFxOn and writing a plain true
 * or false.
 */
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { type LeaderboardFx, leaderboardFxKeys, leaderboardFxOn } from '../themes';
import type { DesignOptionProps } from './DesignOptionProps';

interface EffectSwitchProps extends DesignOptionProps {
  /**
   * Names the effect for both reading and writing; leaderboardFxKeys turns it into the key that is
   * stored.
   */
  effect: LeaderboardFx;
  title: string;
  description?: string;
}

/** Stands as the design has it until the streamer decides. */
export const EffectSwitch = ({ effect, design, widget, setSetting, ...texts }: EffectSwitchProps) => (
  <SwitchRow
    title={texts.title}
    description={texts.description}
    checked={leaderboardFxOn(design, widget.settings, effect)}
    onChange={on => setSetting(leaderboardFxKeys[effect], on)}
  />
);
