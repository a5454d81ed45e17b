export { FittedText } from '@/overlay/text/FittedText';
