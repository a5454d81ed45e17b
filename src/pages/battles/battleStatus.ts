/*
 * Turns the phase of a battle into the kind and words of a status pill; a missing battle counts as
 * idle, and a phase without its own case reads as ended.
 */
import type { StatusKind } from '@/core/kit/StatusPill';
import type { BattleView } from '@/core/model/battles/battleView';
import { translate } from '@/core/model/text/translate';

export function battleStatus(battle: BattleView | undefined): [kind: StatusKind, text: string] {
  switch (battle?.phase ?? 'idle') {
    case 'idle':
      return ['idle', translate('אין קרב עכשיו')];
    case 'live':
      return ['live', battle?.demo ? translate('הדגמה רצה') : translate('קרב פעיל')];
    case 'punish':
      return ['busy', translate('זמן עונש')];
    default:
      return ['ok', translate('הקרב נגמר')];
  }
}
