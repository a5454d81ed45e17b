/*
 * Draws the drop-down that gives a deck button its target, an automation or a VIP entry depending
 * on `kind`. Neither picker keeps state: the chosen id comes in as `target`, `known` checks it
 * against the current list, and a choice goes out through `onChange` with a name beside the id.
 * With an empty list a warning takes the place of the drop-down, so `onChange` can't be called.
 */
import { SelectField } from '@/core/forms/SelectField';
import { Field } from '@/core/kit/controls/Field';
import { Notice } from '@/core/kit/Notice';
import { playsOnlyWithEvent } from '@/core/model/automations/actionPlay';
import type { AppData, VipEntry } from '@/core/model/data/appData';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { vipHandleLabel } from '@/core/model/viewers/vipTexts';

interface TargetPickerProps {
  kind: 'automation' | 'vip';
  /** The id of the chosen one; empty for none. */
  target: string;
  data: Pick<AppData, 'automations' | 'vips'>;
  /**
   * Gets '' for both when the first, empty option is picked, which clears the target.
   */
  onChange: (target: string, name: string) => void;
}

/** Chooses what a button runs: one of the streamer's automations, or an entrance. */
export function TargetPicker({ kind, target, data, onChange }: TargetPickerProps) {
  return kind === 'automation' ? (
    <RulePicker rules={data.automations} target={target} onChange={onChange} />
  ) : (
    <VipPicker vips={data.vips} target={target} onChange={onChange} />
  );
}

type PickerProps = Pick<TargetPickerProps, 'target' | 'onChange'>;

function RulePicker({ rules, target, onChange }: PickerProps & { rules: AppData['automations'] }) {
  const label = translate('איזה אקשן');
  if (rules.length === 0)
    return (
      <Field label={label}>
        <Notice kind="warn">{translate('עוד אין אקשנים. צור אקשן במסך "אקשנים" ואז חזור לכאן.')}</Notice>
      </Field>
    );
  // A Set keeps the order of first appearance, so rules in groups A, B, A give the headings A, B.
  // Rules without a group share the key '' and stand together under a heading of their own.
  const groups = [...new Set(rules.map(({ group }) => group))];
  // An unnamed rule passes '' and not the placeholder its option shows; `VipPicker` does pass its
  // placeholder.
  const choose = (id: string) => onChange(id, rules.find(rule => rule.id === id)?.name ?? '');
  // Undefined when nothing is chosen or the rule is gone, and then the warning below stays away
  // too.
  const chosen = rules.find(({ id }) => id === target);
  return (
    <>
      <SelectField label={label} value={known(rules, target)} onChange={choose}>
        <option value="">{translate('בחר אקשן…')}</option>
        {groups.map(group => (
          <optgroup key={group} label={group || translate('ללא קבוצה')}>
            {rules
              .filter(rule => rule.group === group)
              .map(({ id, name }) => (
                <option key={id} value={id} dir="auto">
                  {name || translate('אקשן ללא שם')}
                </option>
              ))}
          </optgroup>
        ))}
      </SelectField>
      {chosen && playsOnlyWithEvent(chosen) && (
        <Notice kind="warn">
          {translate('הטקסט באקשן הזה מזכיר מתנה או הודעה, ולכן כפתור לא יפעיל אותו.')}
        </Notice>
      )}
    </>
  );
}

const nameOf = ({ name, handle }: VipEntry): string => name || handle || translate('ללא שם');

function optionText(vip: VipEntry): string {
  // Without a name `nameOf` already falls back to the handle, so brackets are added just for a
  // named entry; otherwise the handle would stand there twice.
  const handle = vip.name && vipHandleLabel(vip);
  return handle ? `${isolateText(nameOf(vip))} (${isolateText(handle)})` : nameOf(vip);
}

function VipPicker({ vips, target, onChange }: PickerProps & { vips: readonly VipEntry[] }) {
  const label = translate('איזו כניסה');
  if (vips.length === 0)
    return (
      <Field label={label}>
        <Notice kind="warn">
          {translate('עוד אין כניסות. הוסף כניסה במסך "כניסות VIP" ואז חזור לכאן.')}
        </Notice>
      </Field>
    );
  const choose = (id: string) => {
    const vip = vips.find(each => each.id === id);
    onChange(id, vip ? nameOf(vip) : '');
  };
  // Sorted by the name that is shown, fallbacks included, in Hebrew order. `toSorted` makes a new
  // array, so the list in the app's data keeps its own order.
  return (
    <SelectField label={label} value={known(vips, target)} onChange={choose}>
      <option value="">{translate('בחר כניסה…')}</option>
      {vips
        .toSorted((one, other) => nameOf(one).localeCompare(nameOf(other), 'he'))
        .map(vip => (
          <option key={vip.id} value={vip.id} dir="auto">
            {optionText(vip)}
          </option>
        ))}
    </SelectField>
  );
}

/** What was deleted since stands in no list. */
const known = (all: readonly { id: string }[], id: string): string =>
  all.some(each => each.id === id) ? id : '';
