/*
 * Sets how many likes the event carries, by typing, by a preset or by a shortcut for one of the
 * streamer's like automations. All three report through onLikes, and the parent holds the number.
 */
import { Field } from '@/core/kit/controls/Field';
import { Icon } from '@/core/kit/drawings/Icon';
import type { AutomationRule } from '@/core/model/automations/automations';
import { likeStep } from '@/core/model/automations/triggers/like';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { PresetNumber } from './PresetNumber';

/**
 * These skip the rounding that typed numbers get, so they should be whole numbers from 1 to the
 * max of 10,000 given below.
 */
const LIKE_PRESETS = [15, 100, 1000];

interface SimLikesEditorProps {
  likes: number;
  onLikes: (likes: number) => void;
  automations: readonly AutomationRule[];
}

export function SimLikesEditor({ likes, onLikes, automations }: SimLikesEditorProps) {
  // Disabled rules get no shortcut. Each chip uses likeStep both for its label and for the number
  // it sets, so a rule with a step of 100 is shown as 100 and fills in 100.
  const rules = automations.filter(({ enabled, trigger }) => enabled && trigger === 'like');
  return (
    <>
      <Field
        label={translate('כמה לייקים')}
        hint={translate('לייקים מצטברים: אוטומציה של כל 100 לייקים תופעל אחרי שיצטברו 100, גם בכמה שליחות.')}
      >
        <PresetNumber
          label={translate('כמה לייקים')}
          max={10_000}
          presets={LIKE_PRESETS}
          show={formatHe}
          value={likes}
          onChange={onLikes}
        />
      </Field>
      {rules.length > 0 && (
        <div className="sim-shortcuts">
          <span className="muted small">{translate('האוטומציות שלך ללייקים:')}</span>
          {rules.map(rule => (
            <button key={rule.id} type="button" className="chip" onClick={() => onLikes(likeStep(rule))}>
              <Icon name="zap" size={14} />
              <bdi className="cut">
                {translate(
                  '{0} · כל {1}',
                  isolateText(rule.name.trim() || translate('אוטומציה')),
                  formatHe(likeStep(rule)),
                )}
              </bdi>
            </button>
          ))}
        </div>
      )}
    </>
  );
}
