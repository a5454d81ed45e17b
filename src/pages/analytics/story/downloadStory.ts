import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';
import { renderStory } from './renderStory';
import type { StoryInput } from './storyInput';

/** Draws on a canvas of its own, which no later change of the preview reaches. */
export async function downloadStory(input: StoryInput): Promise<void> {
  const file = await picture(input).catch(() => null);
  if (!file) {
    toast.error(translate('יצירת התמונה נכשלה. נסה שוב.'));
    return;
  }
  const address = URL.createObjectURL(file);
  const link = document.createElement('a');
  link.href = address;
  link.download = translate('תודה-{0}.png', new Date().toLocaleDateString('he-IL').replaceAll('.', '-'));
  link.click();
  // The browser still reads from the address after the click.
  setTimeout(() => URL.revokeObjectURL(address), 5000);
  toast(translate('התמונה ירדה. אפשר להעלות אותה לסטורי'));
}

async function picture(input: StoryInput): Promise<Blob | null> {
  const canvas = document.createElement('canvas');
  if (!(await renderStory(canvas, input))) return null;
  return new Promise(resolve => canvas.toBlob(resolve, 'image/png'));
}
