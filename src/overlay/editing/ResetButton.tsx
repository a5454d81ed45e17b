import { Button } from '@/core/kit/controls/Button';
import { changesOf, type SettingsReset } from './settingsReset';

interface ResetButtonProps {
  reset: SettingsReset;
  label: (changed: number) => string;
}

/** Puts settings back to the design's; it is there only while one of them differs. */
export function ResetButton({ reset, label }: ResetButtonProps) {
  const changes = changesOf(reset);
  if (changes.length === 0) return null;
  return (
    <Button
      variant="ghost"
      size="sm"
      icon="refresh"
      onClick={event => {
        // In the heading of a section a click would fold it, too.
        event.preventDefault();
        event.stopPropagation();
        reset.apply(Object.fromEntries(changes));
      }}
    >
      {label(changes.length)}
    </Button>
  );
}
