import { Button } from '@/core/kit/controls/Button';

/** Shows the widget at work; several of them stand in a `ButtonRow`. */
export function TestButton({ label, onClick }: { label: string; onClick: () => void }) {
  return (
    <Button size="sm" icon="play" onClick={onClick}>
      {label}
    </Button>
  );
}
