export { useEscapeLayer } from '../kit/keyLayers';
