/*
 * Edits the template of what the voice says, and shows a sample made from the text as it stands,
 * saved or not. Typing, the tag chips and the restore chip all end in `write`, which hands only
 * the `template` field to `edit`. The tag chips get there through `useTokenInsertion`, which
 * supplies props for the text field and for the buttons as well as the `insert` function.
 */
import { TextField } from '@/core/forms/TextField';
import { useTokenInsertion } from '@/core/forms/useTokenInsertion';
import { Card } from '@/core/kit/Card';
import { Icon } from '@/core/kit/drawings/Icon';
import { Notice } from '@/core/kit/Notice';
import { defaultTtsSettings } from '@/core/model/data/defaultAppData';
import { fillTemplate } from '@/core/model/events/eventText';
import { translate } from '@/core/model/text/translate';
import type { TtsForm } from './RuleCards';
import { sampleMessage } from './sampleMessage';

/**
 * Given to the text field and to the insertion alike, because an input's `maxLength` limits what
 * is typed but not a value set by code.
 */
const longest = 120;

/** What the voice says around a message. */
export function TemplateCard({ settings, edit }: TtsForm) {
  const { template } = settings;
  // The restore chip writes this text, and is disabled while the template already equals it.
  const usual = defaultTtsSettings().template;
  const write = (next: string) => edit({ template: next });
  const { field, keepFocus, insert } = useTokenInsertion({ value: template, onChange: write, longest });
  // Each pair is the tag to insert and the label of its chip. The tags are translated too, so the
  // inserted text follows the language of the page.
  const tags = [
    [translate('{שם}'), translate('שם הצופה')],
    [translate('{משתמש}'), translate('שם המשתמש')],
    [translate('{הודעה}'), translate('ההודעה')],
  ] as const;
  // Filled from a made-up chat event at each render, so it follows the typing. If the result is
  // blank, a dash is shown in its place.
  const sample = fillTemplate(template, {
    type: 'chat',
    user: { id: 'dana_22', name: translate('דנה') },
    text: sampleMessage(),
  });
  // The warning about a missing message tag is held back for a blank template, which already has
  // an error under its field. The pattern also takes the English names, in either case and with
  // spaces inside the braces, so `{ Message }` counts as a message tag while `{messages}` does
  // not.
  return (
    <Card
      title={translate('מה הקול אומר')}
      description={translate('התבנית של כל הקראה. לחץ על תגית כדי להוסיף אותה במקום הסמן.')}
    >
      <TextField
        {...field}
        label={translate('תבנית')}
        error={!template.trim() && translate('התבנית ריקה, אז לא יוקרא כלום')}
        value={template}
        maxLength={longest}
        onChange={write}
      />
      <div className="row tts-tags" role="group" aria-label={translate('הוספת תגית לתבנית')}>
        {tags.map(([tag, label]) => (
          <button key={tag} type="button" className="chip" {...keepFocus} onClick={() => insert(tag)}>
            <Icon name="plus" size={14} />
            {label} <bdi>{tag}</bdi>
          </button>
        ))}
        <button
          type="button"
          className="chip"
          disabled={template === usual}
          {...keepFocus}
          onClick={() => write(usual)}
        >
          {translate('ברירת מחדל')}
        </button>
      </div>
      <p>
        <span className="muted small">{translate('לדוגמה')}</span>{' '}
        {sample.trim() ? <bdi>"{sample}"</bdi> : '—'}
      </p>
      {template.trim() && !/\{\s*(הודעה|message|comment)\s*\}/i.test(template) && (
        <Notice kind="warn">
          {translate('בתבנית אין {הודעה}, אז הקול יגיד רק את התבנית, בלי מה שהצופה כתב.')}
        </Notice>
      )}
    </Card>
  );
}
