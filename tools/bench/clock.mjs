/** Milliseconds that mean the same moment in every process of this computer. */
export const now = () => performance.timeOrigin + performance.now();
