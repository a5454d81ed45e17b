/*
 * Asks for the name of a deck page, either new or existing, and hands it over trimmed. Saving
 * doesn't close the dialog by itself; the caller has to do that in `onSave`.
 */
import { useId, useState } from 'react';
import { TextField } from '@/core/forms/TextField';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import { translate } from '@/core/model/text/translate';

const longestName = 30;

interface PageNameDialogProps {
  title: string;
  /**
   * Only the starting text: a later change of it doesn't reach the field while the dialog is open.
   */
  initial: string;
  onSave: (name: string) => void;
  onClose: () => void;
}

export function PageNameDialog({ title, initial, onSave, onClose }: PageNameDialogProps) {
  // The save button sits in the footer, outside the form. This shared id ties the two together, so
  // that a click there submits the form.
  const form = useId();
  const [text, setText] = useState(initial);
  const name = text.trim();
  return (
    <Dialog
      size="narrow"
      title={title}
      onClose={onClose}
      footer={close => (
        <>
          <Button variant="ghost" onClick={close}>
            {translate('ביטול')}
          </Button>
          <Button type="submit" form={form} variant="primary" disabled={!name}>
            {translate('שמור')}
          </Button>
        </>
      )}
    >
      <form
        id={form}
        onSubmit={event => {
          event.preventDefault();
          // A name of spaces alone trims to nothing and isn't saved, the same condition that
          // disables the button.
          if (name) onSave(name);
        }}
      >
        <TextField
          label={translate('שם העמוד')}
          hint={translate('מופיע כלשונית בראש הלוח באייפד')}
          value={text}
          onChange={setText}
          maxLength={longestName}
          onFocus={event => event.currentTarget.select()}
        />
      </form>
    </Dialog>
  );
}
