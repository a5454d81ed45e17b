export { fitScale } from '../text/fitScale';
