/*
 * Edits the key sequence of a step as one text, typed by hand or put in by a chip. Both ways write
 * the same keys field, and hintFor reads that text again on each render to say what will be
 * pressed or which key it doesn't know. The hint only informs; the error comes separately, from
 * the context.
 */
import { TextField } from '@/core/forms/TextField';
import { Notice } from '@/core/kit/Notice';
import { formatKeys, isKey, readKeys } from '@/core/model/automations/keySequence';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import type { StepFormProps } from '../stepContext';

/** What streamers press most, each with what its chip reads. */
const commonKeys = (): [keys: string, label: string][] => [
  ['{F5}', 'F5'],
  [' ', translate('רווח')],
  ['{ENTER}', 'Enter'],
  ['^c', 'Ctrl+C'],
  ['w', 'W'],
];

/**
 * Examples are shown only for an empty text. A single space is a key of its own here, so the text
 * must not be trimmed before the check.
 */
function hintFor(keys: string): string {
  if (!keys)
    return translate(
      'מקש אחד, צירוף או רצף. למשל {0}, {1} ({2}) או {3}.',
      ...['{F5}', '^c', 'Ctrl+C', 'w'].map(isolateLtr),
    );
  // Only the first unknown press is named; a second one shows up once the first is corrected.
  const unknown = readKeys(keys).find(press => !isKey(press));
  return unknown
    ? translate('אין מקש בשם {0}.', isolateLtr(`{${unknown.key}}`))
    : translate('יוקש: {0}', isolateLtr(formatKeys(keys)));
}

/** Presses keys in a game or another program. */
export function KeysStep({ step, context, onChange }: StepFormProps) {
  // A chip replaces the whole text, and reads as pressed only on an exact match: with '^cw' typed,
  // the chip for '^c' is off.
  return (
    <>
      <TextField
        label={translate('המקשים')}
        hint={hintFor(step.keys)}
        error={context.errorFor('keys')}
        className="step-keys"
        dir="ltr"
        maxLength={60}
        placeholder="{F5}"
        value={step.keys}
        onChange={keys => onChange({ keys })}
      >
        <div className="row step-chips" role="group" aria-label={translate('מקשים נפוצים')}>
          {commonKeys().map(([keys, label]) => (
            <button
              key={keys}
              type="button"
              className="chip"
              aria-pressed={step.keys === keys}
              onClick={() => onChange({ keys })}
            >
              {label}
            </button>
          ))}
        </div>
      </TextField>
      <Notice>
        {translate(
          'המקש נשלח לחלון שפעיל באותו רגע. חלק מהמשחקים מתעלמים ממקשים מדומים, ומשחק שרץ כמנהל (למשל FiveM) דורש להריץ גם את TAVRO כמנהל.',
        )}
      </Notice>
    </>
  );
}
