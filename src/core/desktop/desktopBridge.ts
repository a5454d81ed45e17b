/** What the kit uses of the bridge that the program's own window puts on its pages. */
interface KitBridge {
  copy: (text: string) => Promise<boolean>;
  pickFolder?: () => Promise<string | null>;
}

/** None in a browser; a bridge that can't copy is none either. */
export function kitBridge(): KitBridge | null {
  const { desktop } = globalThis as { desktop?: Partial<KitBridge> };
  return typeof desktop?.copy === 'function' ? (desktop as KitBridge) : null;
}
