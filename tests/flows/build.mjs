import { build } from '../../tools/ready.mjs';

/** So that flows never run against the program as it was yesterday. */
export default () => build(['pages', 'host', 'desktop']);
