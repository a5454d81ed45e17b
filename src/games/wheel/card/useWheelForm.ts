import { useMemo } from 'react';
import { type Draft, useDraft } from '@/core/forms/useDraft';
import { postGameOp } from '@/core/games/arenaOps';
import type { GameSectionProps } from '@/core/games/gameSection';
import { toast } from '@/core/kit/toast';
import type { OperationResult } from '@/core/model/data/result';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/sectionSaver';
import { wheelExtrasDefaults } from '../rules';
import { faultOf, formOf, partsOf, tidyForm, type WheelForm } from './wheelForm';

interface WheelFormDraft extends Omit<Draft<WheelForm>, 'save'> {
  stored: WheelForm;
  /** Tells the streamer how it went, and answers whether it went well. */
  save: () => Promise<boolean>;
}

/** The card's unsaved changes, over what the host has. */
export function useWheelForm({ data, games }: Pick<GameSectionProps, 'data' | 'games'>): WheelFormDraft {
  const { wheel } = data;
  // Until the host has told them, the usual rules hold.
  const extras = games.arena?.config?.wheel ?? wheelExtrasDefaults;
  const stored = useMemo(() => formOf(wheel, extras), [wheel, extras]);
  const draft = useDraft(stored, sendForm);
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

/** The options go first: slices without their options would be of no use. */
async function sendForm(form: WheelForm): Promise<OperationResult> {
  const { config, extras } = partsOf(form);
  const options = await saveSection('wheel', wheel => ({ ...wheel, ...config }));
  return options.ok ? postGameOp('arena', 'wheel', extras) : options;
}
