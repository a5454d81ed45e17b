import { useEffect, useRef, useState } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { translate } from '@/core/model/text/translate';
import { useDocumentHidden } from '@/core/time/useDocumentHidden';
import { downloadStory } from './downloadStory';
import { renderStory } from './renderStory';
import type { StoryInput } from './storyInput';
import { storySize } from './storySize';

/** Several changes in a row, as while somebody types, are drawn once. */
const restMs = 60;

export function StoryPreview({ input }: { input: StoryInput }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [busy, setBusy] = useState(false);
  const hidden = useDocumentHidden();
  // The live state is a new record several times a second; most of its changes aren't in the picture.
  const told = JSON.stringify(input);
  useEffect(() => {
    if (hidden) return;
    const timer = setTimeout(() => {
      if (canvas.current) void renderStory(canvas.current, JSON.parse(told) as StoryInput);
    }, restMs);
    return () => clearTimeout(timer);
  }, [told, hidden]);

  const download = async () => {
    setBusy(true);
    await downloadStory(input);
    setBusy(false);
  };

  return (
    <>
      <div className="story-phone">
        <canvas
          ref={canvas}
          {...storySize}
          role="img"
          aria-label={translate('תצוגה מקדימה של תמונת התודה')}
        />
      </div>
      <Button variant="primary" icon="download" block busy={busy} onClick={() => void download()}>
        {translate('הורד תמונה')}
      </Button>
    </>
  );
}
