/**
 * Tells TypeScript that the build targets are strings such as "chrome103" or "safari15.4".
 */
export declare const buildTargets: string[];
