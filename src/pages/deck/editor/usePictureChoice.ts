import { type Dispatch, type SetStateAction, useEffect, useRef, useState } from 'react';
import { toast } from '@/core/kit/windows/toast';
import { useMediaLibrary } from '@/core/media/library';
import { fileNameFromUrl } from '@/core/media/mediaTexts';
import type { DeckButton } from '@/core/model/deck/deck';
import { isImageFile } from '@/core/model/media/mediaNames';
import { translate } from '@/core/model/text/translate';
import { uploadVideoFrame } from './uploadVideoFrame';

export interface PictureChoice {
  /** A still is being taken from a video. */
  preparing: boolean;
  /** Takes any picture or video of the library; empty for none. */
  choose: (url: string) => Promise<void>;
}

/** The picture on a key. A phone can't show dozens of videos, so a video becomes a still of it. */
export function usePictureChoice(
  image: string,
  setButton: Dispatch<SetStateAction<DeckButton>>,
): PictureChoice {
  const [preparing, setPreparing] = useState(false);
  const { files } = useMediaLibrary();
  /** The video whose still is awaited. */
  const pending = useRef('');

  const choose = async (url: string) => {
    setButton(current => ({ ...current, image: url }));
    const isVideo = url !== '' && !isImageFile(url);
    pending.current = isVideo ? url : '';
    setPreparing(isVideo);
    if (!isVideo) return;
    const file = files.find(each => each.url === url);
    const still = await uploadVideoFrame(url, file?.name ?? fileNameFromUrl(url), file?.folder ?? '');
    // Something else was chosen meanwhile, or the window is closed.
    if (pending.current !== url) return;
    pending.current = '';
    setPreparing(false);
    if (!still) return;
    setButton(current => (current.image === url ? { ...current, image: still } : current));
    toast(translate('לקחנו תמונה מהסרטון ושמרנו אותה במדיה, ליד הסרטון.'));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only what the button came with
  useEffect(() => {
    if (image && !isImageFile(image)) void choose(image);
    return () => {
      pending.current = '';
    };
  }, []);
  return { preparing, choose };
}
