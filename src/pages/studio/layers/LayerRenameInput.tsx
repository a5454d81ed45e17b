import { useLayoutEffect, useRef, useState } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { isPageLeft } from '@/core/kit/windows/isPageLeft';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';

const longestName = 80;

interface LayerRenameInputProps {
  name: string;
  /** Gets null when the old name stays. `byKey` tells that the streamer is at the keyboard, and still here. */
  onDone: (name: string | null, byKey: boolean) => void;
}

/** Stands in a row in place of the widget's name until the new one is written. */
export function LayerRenameInput({ name, onDone }: LayerRenameInputProps) {
  const [text, setText] = useState(name);
  const field = useRef<HTMLInputElement & HTMLTextAreaElement>(null);
  const done = useRef(false);
  useLayoutEffect(() => {
    field.current?.focus();
    field.current?.select();
  }, []);

  const end = (typed: string, byKey: boolean) => {
    // Once it is gone it loses the focus, too.
    if (done.current) return;
    done.current = true;
    onDone(cutText(typed.trim(), longestName) || null, byKey);
  };

  return (
    <TextInput
      ref={field}
      className="layer-rename"
      data-keeps-escape=""
      label={translate('שם חדש לרכיב')}
      value={text}
      onChange={setText}
      onBlur={event => {
        if (!isPageLeft(event)) end(text, false);
      }}
      onKeyDown={event => {
        if (event.nativeEvent.isComposing) return;
        if (event.key !== 'Enter' && event.key !== 'Escape') return;
        // The key is not for what has the focus next, nor for the page, which would drop the selection.
        event.preventDefault();
        event.stopPropagation();
        end(event.key === 'Enter' ? text : '', true);
      }}
    />
  );
}
