/*
 * Runs an action on a press, shows the button as busy until the result is in, and tells the
 * outcome in a toast.
 */
import { useState } from 'react';
import { Button } from '@/core/kit/controls/Button';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { toast } from '@/core/kit/windows/toast';
import type { OperationResult } from '@/core/model/data/result';

interface TryButtonProps {
  icon: IconName;
  label: string;
  disabled: boolean;
  /**
   * Reports a failure through ok being false; a message, if there is one, is put after the failure
   * text.
   */
  run: () => Promise<OperationResult>;
  /** What to tell when it worked, and when it didn't. */
  success: string;
  failure: string;
}

/** Tries at once what a step will do. */
export function TryButton({ icon, label, disabled, run, success, failure }: TryButtonProps) {
  const [busy, setBusy] = useState(false);
  const press = async () => {
    setBusy(true);
    const { ok, message } = await run();
    setBusy(false);
    if (ok) toast(success);
    else toast.error(message ? `${failure}: ${message}` : failure);
  };
  return (
    <Button icon={icon} disabled={disabled} busy={busy} onClick={() => void press()}>
      {label}
    </Button>
  );
}
