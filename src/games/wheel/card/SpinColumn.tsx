/*
 * Shows the wheel beside the form and spins it. While the draft has unsaved changes the disc shows
 * the draft and stands still; otherwise it shows the saved options and follows the spin on the
 * stream. The button saves a changed draft before it spins.
 */
import { useGameOp } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import { translate } from '@/core/model/text/translate';
import { fewestOptions, type WheelState } from '../rules';
import { SpinLine } from './SpinLine';
import type { useWheelForm } from './useWheelForm';
import { WheelPreview } from './WheelPreview';
import { hasText } from './wheelForm';

interface SpinColumnProps {
  form: ReturnType<typeof useWheelForm>;
  /**
   * Stays after the wheel has stopped, so it alone doesn't tell that the wheel is turning; null
   * before there was a spin.
   */
  spin: WheelState | null;
  spinning: boolean;
}

/** The card's live side: the wheel as it is, and the button that spins it. */
export function SpinColumn({ form, spin, spinning }: SpinColumnProps) {
  const game = useGameOp('wheel', translate('הסיבוב נכשל. ודא שהאפליקציה פועלת ונסה שוב.'));
  const { dirty, stored, value, save } = form;
  // Only options with text count towards the minimum that enables the button.
  const options = value.options.filter(hasText);
  const queued = spin?.queued ?? 0;

  // With nothing to save it spins at once. If saving fails there is no spin, as the wheel would
  // otherwise turn without the changes on screen.
  const spinNow = async () => {
    if (!dirty || (await save())) await game.run('spin', {}, translate('הגלגל מסתובב בשידור'));
  };
  // Both previews stand in the same place, so React keeps one disc and its angle when dirty
  // changes. During a spin the texts come from the spin itself, since the saved options may have
  // changed after it began.
  return (
    <>
      {dirty ? (
        <WheelPreview
          segments={options.map(({ text }) => text)}
          colors={options.map(({ slice }) => slice.color)}
          spin={null}
          spinMs={0}
        />
      ) : (
        <WheelPreview
          segments={spinning && spin ? spin.segments : stored.options.map(({ text }) => text)}
          colors={stored.options.map(({ slice }) => slice.color)}
          spin={spin}
          // One that was over before the disc could follow it isn't made up for.
          spinMs={spinning && spin ? spin.durationMs : 0}
        />
      )}
      <SpinLine {...{ spin, spinning, dirty }} />
      {queued > 0 && <p className="muted">{translate('{0} סיבובים מחכים בתור', queued)}</p>}
      <Button
        block
        variant="primary"
        size="lg"
        icon="wheel"
        busy={form.busy || game.busy}
        disabled={options.length < fewestOptions}
        onClick={() => void spinNow()}
      >
        {dirty ? translate('שמור וסובב') : translate('סובב עכשיו')}
      </Button>
    </>
  );
}
