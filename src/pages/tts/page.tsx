/*
 * Joins the cards for reading the chat aloud around one draft of the `tts` settings. The cards
 * show `draft.value` and change it through `draft.edit`, and `save` checks and tidies the draft
 * before it is stored. Turning the voice on or off goes another way, straight to `saveSection`, so
 * it takes effect without the unsaved edits. `save` is also handed to the trial card, which calls
 * it before sending when the draft is dirty.
 */
import { useState } from 'react';
import { tellSaved } from '@/core/forms/tellSaved';
import { useSectionDraft } from '@/core/forms/useSectionDraft';
import { Button } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { Notice } from '@/core/kit/Notice';
import { PageHeader } from '@/core/kit/PageHeader';
import { StatusPill } from '@/core/kit/StatusPill';
import { toast } from '@/core/kit/windows/toast';
import { splitWordList } from '@/core/model/text/splitWordList';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';
import type { PageProps } from '@/dashboard/pageContract';
import { AdvancedCard, WhatCard, WhoCard } from './RuleCards';
import { TemplateCard } from './TemplateCard';
import { TryCard } from './TryCard';
import './tts.css';
import { VoiceCard } from './VoiceCard';

/** A voice that reads the chat on the stream. */
export default function Tts({ data }: PageProps<'tts'>) {
  const draft = useSectionDraft(data, 'tts');
  const [turning, setTurning] = useState(false);
  // Taken from the stored data and not from the draft, so the pill and the button show the state
  // that is in force.
  const { enabled } = data.tts;
  // Whoever has just chosen fewer messages and turns the voice on would hear everybody.
  const readsAll = enabled && data.tts.mode === 'all' && draft.value.mode !== 'all';
  // The same pair goes to all the form cards, so an edit in one shows at once in the others.
  const form = { settings: draft.value, edit: draft.edit };

  // Changes `enabled` alone, on the settings that the saver hands in as `current`; edits in the
  // draft are not stored along with it.
  const turn = async () => {
    setTurning(true);
    // The new state is the opposite of what the page showed at the click, not of `current`. A
    // click on the button for turning off therefore turns off, even if the stored value has
    // changed meanwhile.
    const result = await saveSection('tts', current => ({ ...current, enabled: !enabled }), { atOnce: true });
    setTurning(false);
    // `enabled` still holds the value from before the change here, which is why true leads to the
    // text that the voice is off.
    tellSaved(result, {
      done: enabled ? translate('ההקראה כבויה') : translate('ההקראה פועלת. הודעות מהצ׳אט יוקראו בשידור'),
      failure: translate('לא הצלחתי לשנות את מצב ההקראה. נסה שוב.'),
    });
  };
  // Resolves to whether the settings were saved, which the trial card needs to know before it
  // sends. The bar for unsaved changes ignores the answer.
  const save = async () => {
    // A command of nothing but spaces counts as missing, since it would be trimmed away below. The
    // draft is kept, so the streamer can add the command and save again.
    if (draft.value.mode === 'command' && !draft.value.command.trim()) {
      toast.error(translate('כתוב את הפקודה שהצופים יכתבו, אחרת שום הודעה לא תוקרא'));
      return false;
    }
    return draft.save({
      // `enabled` comes from the stored data, because the voice can be turned on or off while
      // edits wait in the draft; a value from the draft could undo that. The command loses the
      // spaces around it, so ` !tts ` is stored as `!tts`, and the blocked words are split and
      // joined again into one uniform list.
      normalize: settings => ({
        ...settings,
        enabled,
        command: settings.command.trim(),
        blocked: splitWordList(settings.blocked).join(', '),
      }),
      success: translate('הגדרות ההקראה נשמרו'),
    });
  };

  // The bar at the end is there only while the draft is dirty. Its stronger wording, that all
  // messages are being read until the save, needs three things at once: the voice is on, the
  // stored mode is `all`, and the draft has another mode, such as `dot`. Otherwise it says only
  // that the changes go live once saved.
  return (
    <div className="page">
      <PageHeader
        title={translate('הקראת צ׳אט')}
        description={translate(
          'קול מחשב מקריא בשידור את מה שהצופים כותבים: כל ההודעות, או רק הודעות שמתחילות בפקודה.',
        )}
        actions={
          <>
            <StatusPill kind={enabled ? 'ok' : 'idle'}>
              {enabled ? translate('ההקראה פועלת') : translate('ההקראה כבויה')}
            </StatusPill>
            <Button
              variant={enabled ? 'secondary' : 'primary'}
              icon={enabled ? 'pause' : 'play'}
              busy={turning}
              onClick={() => void turn()}
            >
              {enabled ? translate('כבה הקראה') : translate('הפעל הקראה')}
            </Button>
          </>
        }
      />
      <div className="columns tts-columns">
        <div className="stack">
          <WhatCard {...form} />
          <WhoCard {...form} />
          <TemplateCard {...form} />
          <AdvancedCard {...form} />
        </div>
        <div className="stack">
          <VoiceCard {...form} output={data.audioOutput} />
          <TryCard settings={draft.value} dirty={draft.dirty} enabled={enabled} onSave={save} />
          <Notice icon="clock">
            <strong>{translate('הודעות נכנסות לתור.')}</strong>{' '}
            {translate(
              'כל הודעה מוקראת עד הסוף לפני הבאה, כך שהקול לא מדבר על עצמו גם כשהצ׳אט מהיר. "עצור הכל" בסרגל העליון משתיק מיד ומנקה את התור. {0}',
              data.audioOutput === 'app'
                ? translate('הקול יוצא מהמחשב, דרך האפליקציה.')
                : translate('הקול מתנגן בתוך הלינק של השידור.'),
            )}{' '}
            <a href="#/settings">{translate('שינוי בהגדרות')}</a>
          </Notice>
        </div>
      </div>
      {draft.dirty && (
        <section className="tts-unsaved" data-toasts-above="" aria-label={translate('שינויים שלא נשמרו')}>
          <Icon name="info" size={18} />
          <span className="grow">
            {readsAll
              ? translate('יש שינויים שלא נשמרו. עד שתשמור, כל ההודעות מוקראות בשידור.')
              : translate('יש שינויים שלא נשמרו. הם ייכנסו לשידור אחרי שמירה.')}
          </span>
          <Button variant="ghost" onClick={draft.discard}>
            {translate('בטל שינויים')}
          </Button>
          <Button variant="primary" busy={draft.busy} onClick={() => void save()}>
            {translate('שמור')}
          </Button>
        </section>
      )}
    </div>
  );
}
