import { useMemo, useState } from 'react';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { Button } from '@/core/kit/controls/Button';
import { Segmented } from '@/core/kit/controls/Segmented';
import { Dialog } from '@/core/kit/windows/Dialog';
import type { AutomationAction, RuleOverlay } from '@/core/model/automations/automations';
import { screenCardDefaults } from '@/core/model/automations/screenLooks';
import type { LookStyle, ProfileTheme } from '@/core/model/data/appData';
import { isSameJson } from '@/core/model/data/mergeEdits';
import { translate } from '@/core/model/text/translate';
import type { Orientation, WidgetRecord } from '@/core/model/widgets/widget';
import { type Design, designedOverlay, designOf, shownMessage } from './design';
import { LivePreview } from './LivePreview';
import { LookControls } from './LookControls';
import './looks.css';
import { samplePlay } from './samplePlay';

interface LookDesignerProps {
  /** The rule's. */
  overlay: RuleOverlay;
  /** Of the rule's first step on an action screen, like the step itself. */
  text: string;
  step: AutomationAction | undefined;
  /** A message that the streamer has written and hidden: it is there again when it is to be shown. */
  hidden?: string;
  /** Whether gifts set off the rule. */
  isGift: boolean;
  /** Of the profile on air. */
  widgets: readonly WidgetRecord[];
  theme?: ProfileTheme;
  /** The one to start with. */
  orientation: Orientation;
  /** The sample viewer; the picture may be empty. */
  viewer: { name: string; avatar: string };
  styles: readonly LookStyle[];
  /** Gets an empty text where the message is hidden, and the message itself all the same. */
  onSave: (overlay: RuleOverlay, text: string, message: string) => void;
  onClose: () => void;
}

/** Designs how the viewer who set off a rule appears over its video, on the streamer's own live screen. */
export function LookDesigner({
  overlay,
  text,
  step,
  hidden,
  isGift,
  widgets,
  theme,
  orientation: first,
  viewer: { name, avatar },
  styles,
  onSave,
  onClose,
}: LookDesignerProps) {
  const [before] = useState(() => designOf(overlay, text, isGift, hidden));
  const [design, setDesign] = useState(before);
  const [orientation, setOrientation] = useState(first);
  const edit = (changes: Partial<Design>) => setDesign(now => ({ ...now, ...changes }));
  const play = useMemo(
    () => samplePlay(step, { name, avatar }, designedOverlay(overlay, design), shownMessage(design)),
    [step, name, avatar, overlay, design],
  );
  return (
    <Dialog
      size="widest"
      title={translate('עיצוב השם והתמונה')}
      description={translate('כך יופיעו הצופה, השם וההודעה על הסרטון בשידור')}
      mayClose={() => isSameJson(design, before) || confirmLeaving()}
      onClose={onClose}
      footer={close => (
        <>
          <Button
            variant="primary"
            onClick={() => onSave(designedOverlay(overlay, design), shownMessage(design), design.message)}
          >
            {translate('שמור עיצוב')}
          </Button>
          <Button onClick={close}>{translate('ביטול')}</Button>
          <Button
            variant="ghost"
            className="sd-reset"
            onClick={() => edit({ look: { ...screenCardDefaults } })}
          >
            {translate('חזרה לברירת המחדל')}
          </Button>
        </>
      )}
    >
      <div className="sd-dialog sd-designer">
        <LookControls design={design} onChange={edit} styles={styles} name={name} />
        <div className="sd-preview">
          <div className="sd-preview-head">
            <h3>{translate('כך זה ייראה בשידור')}</h3>
            <Segmented
              label={translate('כיוון המסך')}
              value={orientation}
              options={[
                ['landscape', translate('לרוחב')],
                ['portrait', translate('לאורך')],
              ]}
              onChange={setOrientation}
            />
          </div>
          <LivePreview widgets={widgets} theme={theme} orientation={orientation} play={play} />
          <p className="muted small">
            {translate(
              'כל המסך של הלייב, עם הרכיבים שלך במקומם והאקשן מתנגן במסך הפעולות שלו. בשידור מופיעים הצופה והמתנה האמיתיים.',
            )}
          </p>
        </div>
      </div>
    </Dialog>
  );
}
