import { type ComponentProps, useRef } from 'react';
import { Button } from './Button';

interface FileButtonProps extends Omit<ComponentProps<typeof Button>, 'onClick'> {
  /** Kinds of files, as an input of the browser takes them. */
  accept: string;
  multiple?: boolean;
  /** Never called with none. */
  onChoose: (files: File[]) => void;
}

/** Opens the computer's window for choosing files. */
export function FileButton({ accept, multiple, onChoose, ...button }: FileButtonProps) {
  const input = useRef<HTMLInputElement>(null);
  return (
    <>
      <Button icon="upload" {...button} onClick={() => input.current!.click()} />
      <input
        ref={input}
        type="file"
        hidden
        multiple={multiple}
        accept={accept}
        onChange={({ target }) => {
          const files = [...(target.files ?? [])];
          // Or choosing the same files again would be no change.
          target.value = '';
          if (files.length > 0) onChoose(files);
        }}
      />
    </>
  );
}
