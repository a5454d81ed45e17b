/*
 * Holds the draft of one rule and puts the sections of the form around it. The sections get the
 * rule and `edit`, and their changes come back as a new `rule` from `useEntryDraft`. Saving first
 * validates: a refusal turns on the error messages and moves `refusals`, a pass goes on to
 * `draft.save`. Testing goes through the same save when something is unsaved. Deleting takes two
 * steps, first closing the window and then removing the rule, tied together by the `isLeaving`
 * ref. Meanwhile `useStoredDraft` keeps a copy of unsaved changes.
 */
import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { InputField } from '@/core/forms/InputField';
import { TextInput } from '@/core/forms/TextInput';
import { type OpenEntry, useEntryDraft } from '@/core/forms/useEntryDraft';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Switch } from '@/core/kit/controls/Switch';
import { Icon } from '@/core/kit/drawings/Icon';
import { confirm } from '@/core/kit/windows/confirm';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import type { AutomationRule } from '@/core/model/automations/automations';
import { normalizeRule, type RuleProblem, validateRule } from '@/core/model/automations/checkRule';
import { defaultGroup, isScreenAction } from '@/core/model/automations/rule';
import { defaultRuleName, ruleSentence } from '@/core/model/automations/ruleTexts';
import type { NameOf } from '@/core/model/automations/steps/words';
import type { AppData } from '@/core/model/data/appData';
import { activeProfileScreens, profileHasVisible } from '@/core/model/data/profileScreens';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import type { IntegrationsStatus, Presence } from '@/core/model/live/live';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { groupNames } from '../groups';
import {
  breakLongNames,
  deleteRule,
  longestRuleName,
  ruleList,
  shownTitle,
  switchRule,
  titleInText,
} from '../ruleList';
import { AudienceSection } from './AudienceSection';
import { OptionsSection } from './OptionsSection';
import { OverlaySection } from './OverlaySection';
import './RuleEditor.css';
import { StepsSection } from './StepsSection';
import { forgetDraft, storeDraft } from './storedDraft';
import { TriggerSection } from './TriggerSection';
import { useProblemFocus } from './useProblemFocus';

interface RuleEditorProps {
  /**
   * Its `entry` is the fallback baseline when the list holds no rule with this id, as with one
   * that was never saved.
   */
  opened: OpenEntry<AutomationRule>;
  data: AppData;
  obs: IntegrationsStatus['obs'];
  presence: Presence;
  /** The streamer's picture; may be empty. */
  avatar: string;
  gifts: readonly CatalogueGift[];
  nameOf: NameOf;
  /** A test of this rule is under way. */
  testing: boolean;
  /**
   * Called when nothing is unsaved, or after a save that succeeded.
   */
  onTest: (rule: AutomationRule) => void;
  onClose: () => void;
}

const longestGroupName = 40;

/** The window in which a rule is written, laid out as the sentence that it is. */
export const RuleEditor = memo(function RuleEditor({
  opened,
  data,
  obs,
  presence,
  avatar,
  gifts,
  nameOf,
  testing,
  onTest,
  onClose,
}: RuleEditorProps) {
  const draft = useEntryDraft(ruleList, data.automations, opened);
  // The switch in the title row has two paths: for a new rule it edits the draft, for a stored one
  // it goes to `switchRule` and does not wait for the save button.
  const { value: rule, isNew, edit, busy } = draft;
  // Whoever only switched a new rule loses nothing that was written.
  const dirty = Object.keys(draft.changes).some(field => field !== 'enabled');
  // A new rule counts as unsaved even if untouched, so it can be saved as it is. `dirty` alone
  // decides whether closing asks first, so an untouched new rule closes without a question.
  const unsaved = isNew || dirty;

  // Errors stay hidden until a save is refused, so that a rule just begun is not full of red.
  const [showProblems, setShowProblems] = useState(false);
  // Counts refused saves. A second refusal leaves `showProblems` at true, which changes nothing;
  // the count going from 1 to 2 is what gives `useProblemFocus` a new value.
  const [refusals, setRefusals] = useState(0);
  // Worked out again on each render while errors are shown, so a message goes as soon as its field
  // is put right, without another save.
  const problems = showProblems ? validateRule(rule) : [];
  // With several problems on one field, the first one found is shown.
  const errorFor = (field: RuleProblem['field']) => problems.find(each => each.field === field)?.message;
  const form = useRef<HTMLDivElement>(null);
  useProblemFocus(form, refusals);
  // The rule as the list has it now, not as it was when the window opened, so the stored draft is
  // kept beside the current baseline.
  const stored = data.automations.find(({ id }) => id === rule.id) ?? opened.entry;
  useStoredDraft(rule, { baseline: stored, isNew, dirty, busy, showErrors: showProblems });

  // What the step cards need to know beyond the rule. It depends on `rule.trigger` rather than on
  // `rule`, so typing a name or changing a step does not build a new object.
  const context = useMemo(() => {
    const { profile, screens } = activeProfileScreens(data);
    return {
      trigger: rule.trigger,
      screens,
      profileName: profile,
      obsReady: obs.status === 'ok',
      scenes: obs.scenes,
      wheelVisible: profileHasVisible(data, 'wheel'),
      timerVisible: profileHasVisible(data, 'timer'),
      nameOf,
    };
  }, [data, obs, nameOf, rule.trigger]);

  // Resolves to whether the rule was saved, which `test` relies on. Validation runs here directly,
  // since `problems` is empty as long as errors are hidden.
  const save = async (): Promise<boolean> => {
    if (validateRule(rule).length > 0) {
      setShowProblems(true);
      setRefusals(count => count + 1);
      toast.error(translate('יש פרטים חסרים. הם מסומנים באדום בעורך.'));
      return false;
    }
    const saved = await draft.save({
      normalize: normalizeRule,
      success: isNew ? translate('האקשן נוצר') : translate('האקשן נשמר'),
    });
    // After a failed save the errors stay as they were; after a good one the form starts quiet
    // again.
    if (saved) setShowProblems(false);
    return saved;
  };

  // The order matters: `save` is not called when nothing is unsaved, and a refused or failed save
  // ends here without a test.
  const test = async () => {
    if (!unsaved || (await save())) onTest(rule);
  };

  /** It is deleted once the window has faded, or it would show as a new rule on its way out. */
  const isLeaving = useRef(false);
  // Asks only when written changes would be lost; otherwise the rule goes without a question from
  // here.
  const remove = async (close: () => void) => {
    const agreed =
      !dirty ||
      (await confirm({
        title: translate('למחוק את "{0}"?', titleInText(rule)),
        body: translate('יש בו שינויים שלא נשמרו, והם יאבדו.'),
        confirmLabel: translate('מחק'),
        danger: true,
      }));
    if (!agreed) return;
    // Has to be set before `close`, because `mayClose` reads it: a changed rule would otherwise
    // ask a second time. As a ref it can be read at once, while state would wait for the next
    // render.
    isLeaving.current = true;
    close();
  };

  return (
    <Dialog
      size="widest"
      typingKeepsOpen
      closeLabel={translate('סגור את העורך')}
      title={
        <>
          <small className="rule-editor-state">{stateText(isNew, dirty)}</small>
          <span className="rule-editor-title cut-2" dir="auto" tabIndex={-1} data-autofocus>
            {shownTitle(rule)}
          </span>
        </>
      }
      actions={
        <>
          <span className="muted small">{rule.enabled ? translate('פעיל') : translate('כבוי')}</span>
          <Switch
            label={translate('האקשן פעיל')}
            checked={rule.enabled}
            onChange={enabled => (isNew ? edit({ enabled }) : void switchRule(rule, enabled))}
          />
        </>
      }
      mayClose={() =>
        isLeaving.current || !dirty || confirmLeaving(translate('השינויים ב"{0}" יימחקו.', titleInText(rule)))
      }
      onClose={() => {
        // Runs for every way of closing, so the ref tells a deletion from a plain close.
        onClose();
        if (isLeaving.current) void deleteRule(rule);
      }}
      footer={close => (
        <>
          <Button variant="primary" icon="check" disabled={!unsaved} busy={busy} onClick={() => void save()}>
            {translate('שמור')}
          </Button>
          <Button icon="play" disabled={busy} busy={testing} onClick={() => void test()}>
            {unsaved ? translate('שמור ונסה') : translate('נסה עכשיו')}
          </Button>
          <Button variant="ghost" onClick={close}>
            {unsaved ? translate('ביטול') : translate('סגור')}
          </Button>
          {problems.length > 0 && (
            <span className="rule-editor-problems" role="status">
              <Icon name="warn" size={16} />
              {problems.length === 1
                ? translate('דבר אחד לתקן')
                : translate('{0} דברים לתקן', formatHe(problems.length))}
            </span>
          )}
          {!isNew && (
            <IconButton
              className="rule-editor-delete"
              icon="trash"
              label={translate('מחק את האקשן')}
              onClick={() => void remove(close)}
            />
          )}
        </>
      )}
    >
      <div ref={form} className="rule-editor">
        <p className="rule-summary">
          <Icon name="zap" size={18} />
          <span className="sr-place">
            <span className="sr-only">{translate('סיכום:')} </span>
            {breakLongNames(ruleSentence(rule, nameOf))}
          </span>
        </p>
        <div className="fields rule-names">
          <InputField label={translate('שם')}>
            <TextInput
              maxLength={longestRuleName}
              placeholder={defaultRuleName(rule)}
              value={rule.name}
              onChange={name => edit({ name })}
            />
          </InputField>
          <InputField label={translate('קבוצה')}>
            <TextInput
              maxLength={longestGroupName}
              placeholder={translate('כללי')}
              suggestions={groupNames(data.automations, data.groupColors)}
              // It is stored by the same name in every language.
              value={rule.group === defaultGroup ? translate(defaultGroup) : rule.group}
              onChange={group => edit({ group })}
            />
          </InputField>
        </div>
        <TriggerSection rule={rule} edit={edit} errorFor={errorFor} gifts={gifts} />
        <AudienceSection rule={rule} edit={edit} errorFor={errorFor} vips={data.vips} />
        <StepsSection rule={rule} edit={edit} errorFor={errorFor} context={context} />
        <OptionsSection rule={rule} edit={edit} />
        {rule.actions.some(isScreenAction) && (
          <OverlaySection rule={rule} edit={edit} data={data} presence={presence} avatar={avatar} />
        )}
      </div>
    </Dialog>
  );
});

/**
 * Being new comes first: a new rule with changes still reads as new, not as edited.
 */
function stateText(isNew: boolean, dirty: boolean): string {
  if (isNew) return translate('אקשן חדש');
  return dirty ? translate('עריכה · יש שינויים שלא נשמרו') : translate('עריכה');
}

interface StoredDraftOptions {
  /**
   * What the draft is stored beside: the rule from the list, or the opened entry if it is not
   * there.
   */
  baseline: AutomationRule;
  isNew: boolean;
  dirty: boolean;
  busy: boolean;
  showErrors: boolean;
}

/** Keeps the unsaved changes for the case that the page goes. */
function useStoredDraft(draft: AutomationRule, options: StoredDraftOptions): void {
  // Taken apart because the caller builds a new options object on each render. Depending on that
  // object would run the effect every time; depending on its fields runs it only when one changes.
  const { baseline, isNew, dirty, busy, showErrors } = options;
  useEffect(() => {
    // During a save the list shows what the host may still refuse.
    if (busy) return;
    // A draft without written changes is forgotten, also when the rule is new or was merely
    // switched. As `busy` is a dependency, this is decided again when a save ends: a good save
    // that leaves nothing changed clears the copy, a refused one stores it again.
    if (dirty) storeDraft({ draft, baseline, isNew, showErrors });
    else forgetDraft();
  }, [draft, baseline, isNew, dirty, busy, showErrors]);
}
