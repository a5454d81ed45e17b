import { useMemo } from 'react';
import { type Draft, useDraft } from '@/core/forms/useDraft';
import { useGameOp } from '@/core/games/useGameOp';
import { toast } from '@/core/kit/windows/toast';
import type { WheelConfig } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';
import { type WheelExtras, wheelExtrasDefaults } from '../rules';
import { faultOf, formOf, partsOf, tidyForm, type WheelForm } from './wheelForm';

interface WheelFormDraft extends Omit<Draft<WheelForm>, 'save'> {
  stored: WheelForm;
  /** Tells the streamer how it went, and answers whether it went well. */
  save: () => Promise<boolean>;
}

/** The card's unsaved changes, over what the host has. */
export function useWheelForm(wheel: WheelConfig, extras: WheelExtras = wheelExtrasDefaults): WheelFormDraft {
  const arena = useGameOp('arena');
  const stored = useMemo(() => formOf(wheel, extras), [wheel, extras]);
  const send = async (form: WheelForm) => {
    const parts = partsOf(form);
    // The options go first: slices without their options would be of no use.
    const options = await saveSection('wheel', newest => ({ ...newest, ...parts.config }));
    return options.ok ? arena.ask('wheel', parts.extras) : options;
  };
  const draft = useDraft(stored, send, { keepAs: 'wheel' });
  return {
    ...draft,
    stored,
    async save() {
      const fault = faultOf(draft.value);
      if (fault) {
        toast.error(fault);
        return false;
      }
      return draft.save({ normalize: tidyForm, success: translate('הגלגל נשמר') });
    },
  };
}
