/*
 * Draws the part of the entrance form that chooses what sets the entrance off. The phrase field
 * and its tester appear only for the trigger 'command'. The tester takes the phrase from the draft
 * as it is being typed, so it can be tried before anything is saved.
 */
import { useState } from 'react';
import { InputField } from '@/core/forms/InputField';
import { TextInput } from '@/core/forms/TextInput';
import { TileRadioGroup } from '@/core/forms/TileRadioGroup';
import { Icon } from '@/core/kit/drawings/Icon';
import { Notice } from '@/core/kit/Notice';
import { translateRich } from '@/core/language/translator';
import { matchCommand } from '@/core/model/chat/chatRules';
import { translate } from '@/core/model/text/translate';
import { textDirection, vipTriggerInfo, vipTriggers } from '@/core/model/viewers/vipTexts';
import type { VipSectionProps } from './VipEditor';

/**
 * Counts characters of the phrase as typed, marks included.
 */
const longestPhrase = 40;

/**
 * A warning about the phrase takes the place of the usual hint, while an error is passed on its
 * own. Choosing another trigger edits that one field, so the phrase isn't cleared here. An empty
 * phrase sets no direction, which leaves the placeholder to that of the page.
 */
export function TriggerSection({ vip, edit, errors, warnings }: VipSectionProps) {
  return (
    <section className="vip-section">
      <h3>{translate('מה מפעיל את הכניסה')}</h3>
      <TileRadioGroup
        className="vip-triggers"
        label={translate('מה מפעיל את הכניסה')}
        value={vip.trigger}
        options={vipTriggers.map(value => ({ value, ...vipTriggerInfo()[value] }))}
        onChange={trigger => edit({ trigger })}
      />
      {vip.trigger === 'command' && (
        <div className="vip-phrase-box">
          <InputField
            label={translate('המשפט')}
            error={errors.command}
            hint={warnings.command ?? phraseHint()}
          >
            <TextInput
              className="vip-phrase-input"
              dir={vip.command ? textDirection(vip.command) : undefined}
              maxLength={longestPhrase}
              placeholder={translate('דראקאריס!')}
              value={vip.command}
              onChange={command => edit({ command })}
            />
          </InputField>
          <PhraseTester phrase={vip.command} />
        </div>
      )}
      {warnings.duplicate && <Notice kind="warn">{warnings.duplicate}</Notice>}
    </section>
  );
}

/**
 * Each example stands in its own left-to-right bdi. Within Hebrew text the exclamation mark could
 * otherwise be drawn on the other side of 40, and the two examples would look alike.
 */
const phraseHint = () =>
  translateRich(
    'הצד של סימן הקריאה לא משנה: {0} ו-{1} זה אותו משפט. אפשר גם משפט שלם, והוא צריך לפתוח את ההודעה. משפט שנשמר עם סימן קריאה יופעל רק כשהצופה כותב סימן קריאה.',
    <bdi className="ltr">40!</bdi>,
    <bdi className="ltr">!40</bdi>,
  );

/** Whether a message would set it off, asked of the very rule that the program goes by. */
function PhraseTester({ phrase }: { phrase: string }) {
  // Lives only here and is never part of the entrance.
  const [sample, setSample] = useState('');
  // Only null means no match, so any other result counts as firing, even an empty one.
  const fires = matchCommand(sample, phrase) !== null;
  // The status element stays in the page while its badge comes and goes, because screen readers
  // announce changes inside a live region that is already there. A blank sample shows no badge.
  return (
    <div className="vip-tester">
      <InputField label={translate('בדוק הודעה:')}>
        <TextInput
          value={sample}
          onChange={setSample}
          placeholder={translate('כתוב הודעה כמו שהצופה יכתוב')}
        />
      </InputField>
      <span role="status">
        {sample.trim() && (
          <span className={`badge badge-${fires ? 'ok' : 'warn'}`}>
            <Icon name={fires ? 'check' : 'x'} size={13} />
            {fires ? translate('תפעיל') : translate('לא תפעיל')}
          </span>
        )}
      </span>
    </div>
  );
}
