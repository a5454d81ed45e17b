import { kitBridge } from '@/core/desktop/desktopBridge';

/** Copies a text by whatever way works here, and answers whether one did. */
export async function copyText(text: string): Promise<boolean> {
  try {
    if (await kitBridge()?.copy(text)) return true;
  } catch {
    // The page has ways of its own.
  }
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copyBySelection(text);
  }
}

/** The old way, which needs neither a secure address nor a permission. */
function copyBySelection(text: string): boolean {
  const before = document.activeElement;
  const area = document.createElement('textarea');
  area.value = text;
  area.readOnly = true;
  area.style.cssText = 'position:fixed;inset:0 auto auto 0;opacity:0;pointer-events:none';
  // Inside an open dialog, or its focus trap would take the selection away.
  (before?.closest('[role="dialog"]') ?? document.body).append(area);
  try {
    area.select();
    return document.execCommand('copy');
  } catch {
    return false;
  } finally {
    area.remove();
    if (before instanceof HTMLElement) before.focus();
  }
}
