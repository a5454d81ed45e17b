import type { EnterTransition, ExitTransition } from '../transitions/rules';
import type { GlowDefaults } from './glowTypes';

/**
 * What the rows of every table of themes have in common; a kind adds what it draws with. Where its view has a drawing
 * for each, `Id` names them all, so that one without a drawing doesn't compile.
 */
export interface LookTheme<Id extends string = string> {
  id: Id;
  /** Both already translated. */
  name: string;
  description: string;
  glow: GlowDefaults;
  /** How the widget comes and goes in this theme. */
  in?: EnterTransition;
  out?: ExitTransition;
}
