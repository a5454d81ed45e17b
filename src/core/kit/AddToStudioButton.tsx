/*
 * Offers to add a widget kind to the studio, and shows a link to the studio instead once the data
 * says that the kind is there. A click calls `addKindToStudio` and tells the outcome in a toast;
 * the swap itself comes only with new `data`. A ref carries the keyboard focus from the button
 * that goes to the link that comes.
 */
import { useRef, useState } from 'react';
import type { AppData } from '../model/data/appData';
import { translate } from '../model/text/translate';
import type { WidgetKind } from '../model/widgets/widget';
import { Button, buttonClass } from './controls/Button';
import { Icon } from './drawings/Icon';
import { addKindToStudio, isWidgetInStudio } from './studioWidgets';
import { toast } from './windows/toast';

interface AddToStudioButtonProps {
  data: AppData;
  kind: WidgetKind;
  /** The widget's name as the page calls it. */
  what: string;
}

const studio = '#/studio';

export function AddToStudioButton({ data, kind, what }: AddToStudioButtonProps) {
  const [busy, setBusy] = useState(false);
  // The link comes where the button was, and with it the keyboard.
  const hadFocus = useRef(false);

  if (isWidgetInStudio(data, kind)) {
    const tip = translate('פתח את הסטודיו כדי להזיז או לעצב אותו');
    return (
      <a
        ref={link => {
          // This function is new at every drawing and so is called again each time; clearing the
          // flag keeps later drawings from pulling the focus back.
          if (hadFocus.current) link?.focus();
          hadFocus.current = false;
        }}
        className={buttonClass('ghost', 'sm')}
        href={studio}
        data-tip={tip}
        aria-description={tip}
      >
        <Icon name="check" size={16} />
        {translate('בסטודיו')}
      </a>
    );
  }

  const add = async () => {
    setBusy(true);
    const result = await addKindToStudio(data, kind);
    setBusy(false);
    if (result === 'failed') {
      toast.error(translate('ההוספה לסטודיו נכשלה. נסה שוב.'));
      return;
    }
    // What isn't 'failed' or 'added' counts as there already, which can happen when `data` was
    // behind.
    toast(translate(result === 'added' ? '{0} נוסף לסטודיו' : '{0} כבר מופיע בסטודיו', what), {
      action: {
        label: translate('פתח'),
        run: () => {
          location.hash = studio;
        },
      },
    });
  };
  return (
    <Button
      ref={button => () => {
        // Runs as the ref's cleanup, while the button is still in the page and can still be the
        // active element.
        hadFocus.current = button === document.activeElement;
      }}
      size="sm"
      icon="studio"
      busy={busy}
      onClick={add}
    >
      {translate('הוסף לסטודיו')}
    </Button>
  );
}
