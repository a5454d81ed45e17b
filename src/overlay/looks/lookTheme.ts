import type { EnterTransition, ExitTransition } from '../transitions/rules';
import type { GlowDefaults } from './glowTypes';

/** What the rows of every look table have in common; a kind adds what it draws with. */
export interface LookTheme {
  id: string;
  /** Both already translated. */
  name: string;
  description: string;
  glow: GlowDefaults;
  /** How the widget comes and goes in this look. */
  in?: EnterTransition;
  out?: ExitTransition;
}
