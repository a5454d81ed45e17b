/*
 * Edits `lk.in`, `lk.out` and `lk.speed`, and plays each chosen transition on a small sample.
 * `lookTransition` joins the stored settings with the design's defaults, and both fields take
 * their value and the common speed from its result. A pick goes up through `setSetting`; when the
 * changed widget comes back down, the sample is mounted anew and plays. The count of replays is
 * the only local state.
 */
import { useState } from 'react';
import { SliderField } from '@/core/forms/SliderField';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import {
  type EnterTransition,
  type ExitTransition,
  enterTransitions,
  exitTransitions,
  lookTransition,
  type TransitionName,
  transitionLabels,
} from '@/overlay/transitions/rules';
import { transitionProps } from '@/overlay/transitions/useTransition';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import './TransitionSettings.css';

interface TransitionSettingsProps {
  widget: WidgetRecord;
  setSetting: SettingsPanelProps['setSetting'];
  /** How the widget comes and goes while the streamer chose nothing else. */
  defaults: { in?: EnterTransition; out?: ExitTransition };
}

/** Chooses how a widget comes and goes, and plays it. */
export function TransitionSettings({ widget, setSetting, defaults }: TransitionSettingsProps) {
  // These are the values in effect, not the stored ones, so the controls show a default where
  // nothing was chosen. `toFixed(1)` below keeps the speed at one decimal: 1 is shown as ×1.0.
  const choice = lookTransition(widget.settings, defaults);
  return (
    <>
      <TransitionField
        label={translate('כניסה¦transition')}
        names={enterTransitions}
        value={choice.in}
        speed={choice.speed}
        onPick={name => setSetting('lk.in', name)}
      />
      <TransitionField
        label={translate('יציאה')}
        names={exitTransitions}
        value={choice.out}
        speed={choice.speed}
        onPick={name => setSetting('lk.out', name)}
      />
      <SliderField
        label={translate('מהירות')}
        min={0.5}
        max={2}
        step={0.1}
        value={choice.speed}
        show={`×${choice.speed.toFixed(1)}`}
        onChange={speed => setSetting('lk.speed', speed, true)}
      />
    </>
  );
}

/**
 * `value` is expected to be among `names`, as the select offers no others. `onPick` gets a plain
 * string because that is what the select's event carries.
 */
interface TransitionFieldProps {
  label: string;
  names: readonly TransitionName[];
  value: TransitionName;
  speed: number;
  onPick: (name: string) => void;
}

function TransitionField({ label, names, value, speed, onPick }: TransitionFieldProps) {
  // Serves only to change the sample's key. `value + plays` joins text and number, so `floatUp0`
  // becomes `floatUp1` after a press; React then drops the old element and mounts a new one, whose
  // animation starts from the beginning. With an unchanged key the element would stay, its
  // animation already over.
  const [plays, setPlays] = useState(0);
  const labels = transitionLabels();
  // Worked out on each render, so a new speed reaches the sample without a new key. The remaining
  // attributes are spread last on the sample: a `className` among them would replace `tr-pill`.
  const { style, ...attributes } = transitionProps(value, speed);
  return (
    <Field label={label}>
      <select
        className="input"
        aria-label={label}
        value={value}
        onChange={event => onPick(event.target.value)}
      >
        {names.map(name => (
          <option key={name} value={name}>
            {labels[name]}
          </option>
        ))}
      </select>
      <div className="tr-sample">
        <span key={value + plays} className="tr-pill" style={style} {...attributes}>
          {labels[value]}
        </span>
        <Button size="sm" variant="ghost" icon="replay" onClick={() => setPlays(count => count + 1)}>
          {translate('שוב')}
        </Button>
      </div>
    </Field>
  );
}
