/*
 * Edits the rule's `overlay`: what is shown of the viewer and the gift, after what delay, and in
 * which look. Switches, saved styles and the designer all end in `edit`, so they change the draft
 * and store nothing by themselves. An overlay without `look` is the simple display; one with it is
 * a custom design. The designer is mounted only while open and hands back an overlay, a text and a
 * message in one call to `save`.
 */
import { useState } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { hostImageUrl } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { toast } from '@/core/kit/windows/toast';
import type { RuleOverlay } from '@/core/model/automations/automations';
import { isGiftTrigger, isScreenAction } from '@/core/model/automations/rule';
import { isolateNoWrap } from '@/core/model/automations/steps/words';
import { type AppData, activeProfile, type LookStyle } from '@/core/model/data/appData';
import { isSameJson } from '@/core/model/data/mergeEdits';
import type { Presence } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { LookDesigner } from '../looks/LookDesigner';
import { EditorSection } from './EditorSection';
import type { RuleFormProps } from './ruleForm';

interface OverlaySectionProps extends Pick<RuleFormProps, 'rule' | 'edit'> {
  data: AppData;
  /**
   * Used for the designer's orientation alone: portrait when there are portrait screens and no
   * landscape ones, landscape otherwise, also when both counts are 0.
   */
  presence: Presence;
  /** The streamer's own picture, which stands for a viewer's; may be empty. */
  avatar: string;
}

/** What stands beside the video on the action screen. */
export function OverlaySection({ rule, edit, data, presence, avatar }: OverlaySectionProps) {
  const [designing, setDesigning] = useState(false);
  // The message from the last save in the designer, handed back to it as `hidden`. It is kept here
  // because the designer is unmounted when it closes and would lose it.
  const [written, setWritten] = useState('');
  const { overlay, trigger, actions } = rule;
  // A style's chip is pressed when its look has the same content as the rule's. Its show flags are
  // not compared, so the chip stays pressed after a switch below is changed.
  const styles = data.lookStyles;
  const profile = activeProfile(data);
  // The first screen action, whose text the designer edits. Later screen actions keep their own
  // text.
  const step = actions.find(isScreenAction);
  // `plain` is the overlay with the `look` key left out. The button for the simple display passes
  // it straight to `edit`, since `change` merges fields and cannot remove one.
  const { look, ...plain } = overlay;
  // `edit` gets the whole overlay, so the untouched fields have to be spread in first, or a single
  // switch would drop the rest.
  const change = (fields: Partial<RuleOverlay>) => edit({ overlay: { ...overlay, ...fields } });

  // Here `avatar` is the style's flag, not the picture from the props. A style replaces the three
  // flags and the look but leaves `delay` alone: an overlay with a delay of 3 keeps it.
  const apply = ({ title, look: chosen, show: { avatar, name, gift } }: LookStyle) => {
    change({ avatar, name, gift, look: chosen });
    toast(translate('הסגנון "{0}" הוחל. לחץ "שמור" כדי לשמור את האקשן.', isolateNoWrap(title)));
  };

  // Overlay and text go into one `edit`, as they were designed together. The step is found by
  // identity, so only that object gets the new text; without a screen action the list comes out
  // with the same steps.
  const save = (designed: RuleOverlay, text: string, message: string) => {
    setDesigning(false);
    setWritten(message);
    edit({ overlay: designed, actions: actions.map(each => (each === step ? { ...each, text } : each)) });
  };

  return (
    <EditorSection
      number={5}
      title={translate('על המסך')}
      description={translate('מה מופיע ליד הסרטון במסך הפעולות')}
    >
      <div className="row rule-look">
        <div className="grow">
          <strong>{look ? translate('עיצוב מותאם') : translate('תצוגה פשוטה')}</strong>
          <p className="muted small">
            {look
              ? translate('צורה, מסגרת, צבעים ומיקום של הצופה על הסרטון')
              : translate('פס קטן עם התמונה והשם מתחת לסרטון')}
          </p>
        </div>
        {look && (
          <Button variant="ghost" onClick={() => edit({ overlay: plain })}>
            {translate('לתצוגה הפשוטה')}
          </Button>
        )}
        <Button icon="sparkle" onClick={() => setDesigning(true)}>
          {translate('עיצוב השם והתמונה')}
        </Button>
      </div>
      {styles.length > 0 && (
        <div className="row">
          <span className="muted small">{translate('סגנונות שמורים:')}</span>
          {styles.map(style => (
            <button
              key={style.id}
              type="button"
              className="chip"
              dir="auto"
              aria-pressed={look !== undefined && isSameJson(style.look, look)}
              onClick={() => apply(style)}
            >
              {style.title}
            </button>
          ))}
        </div>
      )}
      <div>
        <SwitchRow
          title={translate('תמונת הפרופיל של הצופה')}
          checked={overlay.avatar}
          onChange={avatar => change({ avatar })}
        />
        <SwitchRow
          title={translate('השם של הצופה')}
          checked={overlay.name}
          onChange={name => change({ name })}
        />
        {isGiftTrigger(trigger) && (
          <SwitchRow
            title={translate('התמונה של המתנה')}
            checked={overlay.gift}
            onChange={gift => change({ gift })}
          />
        )}
      </div>
      {(overlay.avatar || overlay.name || overlay.gift) && (
        <AmountField
          label={translate('השהיית הפרטים')}
          hint={translate('הסרטון והצליל מתחילים מיד; התמונה, השם והמתנה מופיעים אחרי ההשהיה.')}
          name={translate('השהיית הפרטים בשניות')}
          min={0}
          max={60}
          unit={translate('שניות')}
          value={overlay.delay}
          onChange={delay => change({ delay })}
        />
      )}
      {designing && (
        <LookDesigner
          overlay={overlay}
          text={step?.text ?? ''}
          step={step}
          hidden={written}
          isGift={isGiftTrigger(trigger)}
          widgets={profile?.widgets ?? []}
          theme={profile?.theme}
          orientation={presence.portrait > 0 && presence.landscape === 0 ? 'portrait' : 'landscape'}
          viewer={{ name: translate('שם הצופה'), avatar: avatar && hostImageUrl(avatar) }}
          styles={styles}
          onSave={save}
          onClose={() => setDesigning(false)}
        />
      )}
    </EditorSection>
  );
}
