import { kindGlowDefaults, registerGlow } from '@/overlay/looks';

// As the goals that it shows.
registerGlow('goalRotator', settings => kindGlowDefaults({ kind: 'goal', settings }) ?? {});
