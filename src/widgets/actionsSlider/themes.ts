/*
 * Registers the glow of actionsSlider as a side effect of being imported, which is all the widget
 * imports it for.
 */
import { registerGlow } from '@/overlay/looks';

registerGlow('actionsSlider', () => ({ on: true, intrinsic: true, target: 'art', color: '#ff3d2e' }));
