/*
 * Draws the fields for the options of a quick test: sender's role, fan club level, gift, number of
 * likes and repetitions. It holds no values of its own; each field shows what is in `options` and
 * reports its change through `onChange`.
 */
import { useMemo } from 'react';
import { InputField } from '@/core/forms/InputField';
import { SelectField } from '@/core/forms/SelectField';
import { Field } from '@/core/kit/controls/Field';
import { NumberField } from '@/core/kit/controls/NumberField';
import { Segmented } from '@/core/kit/controls/Segmented';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { useGiftCatalog } from '@/overlay/gifts';
import { type TestOptions, usualGift } from './quickTests';
import { highestTeamLevel, type TestRole } from './sampleTestUser';

/**
 * Taken from the hook's return type, so it follows the catalog's shape.
 */
type Gifts = ReturnType<typeof useGiftCatalog>;

interface TestOptionFieldsProps {
  options: TestOptions;
  gifts: Gifts;
  /**
   * Gets only the field that changed, and the owner must merge it into the rest.
   */
  onChange: (change: Partial<TestOptions>) => void;
}

/**
 * The labels are keys here and are translated during render, not once when the module loads.
 */
const roles: [role: TestRole, label: string][] = [
  ['viewer', 'צופה'],
  ['follower', 'עוקב'],
  ['subscriber', 'מנוי'],
  ['moderator', 'מנחה'],
];

/**
 * Pairs of value and label, such as 3 with "×3". The label is isolated so that the sign and number
 * keep their order within right-to-left text.
 */
const repeats = [1, 3, 5, 10].map(count => [count, isolateLtr(`×${count}`)] as const);

/**
 * Likes are rounded before they are reported. The level is passed on as it comes, and
 * `sampleTestUser` brings it to a whole number.
 */
export function TestOptionFields({ options, gifts, onChange }: TestOptionFieldsProps) {
  return (
    <>
      <Field label={translate('מי שולח')}>
        <Segmented
          value={options.role}
          options={roles.map(([role, label]) => [role, translate(label)] as const)}
          onChange={role => onChange({ role })}
        />
      </Field>
      <InputField label={translate('רמה במועדון המעריצים')} hint={translate('0 = לא חבר במועדון')}>
        <NumberField
          value={options.teamLevel}
          min={0}
          max={highestTeamLevel}
          onChange={teamLevel => onChange({ teamLevel })}
        />
      </InputField>
      <SelectField label={translate('המתנה')} value={options.gift} onChange={gift => onChange({ gift })}>
        {useGiftOptions(gifts)}
      </SelectField>
      <InputField label={translate('כמה לייקים')}>
        <NumberField
          value={options.likes}
          min={1}
          max={10_000}
          onChange={likes => onChange({ likes: Math.round(likes) })}
        />
      </InputField>
      <Field label={translate('כמה פעמים ברצף')}>
        <Segmented value={options.repeat} options={repeats} onChange={repeat => onChange({ repeat })} />
      </Field>
    </>
  );
}

/** Hundreds of them, cheapest first. The usual gift is always there. */
const useGiftOptions = (gifts: Gifts) =>
  useMemo(() => {
    // Sorts a copy, because the catalog array belongs to the hook. Gifts of equal price go by
    // name.
    const sorted = gifts.toSorted((a, b) => a.coins - b.coins || a.name.localeCompare(b.name));
    // The usual gift gets an option without a price when the catalog lacks it, as with a catalog
    // that is still empty. Otherwise the select would have no option for that value.
    return (
      <>
        {!gifts.some(({ name }) => name === usualGift) && <option value={usualGift}>{usualGift}</option>}
        {sorted.map(({ name, coins }) => (
          <option key={name} value={name}>
            {`${name} · ${formatHe(coins)}`}
          </option>
        ))}
      </>
    );
  }, [gifts]);
