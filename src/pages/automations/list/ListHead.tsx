/*
 * Draws the head of the rule list with what concerns all rules at once: adding a group, stopping
 * what runs now, and the main switch. It keeps no state; the clicks go straight to the functions
 * for groups and rules, and the switch shows what the parent passes in. While the main switch is
 * off, a warning stands below the head.
 */
import { Button } from '@/core/kit/controls/Button';
import { Switch } from '@/core/kit/controls/Switch';
import { Icon } from '@/core/kit/drawings/Icon';
import { Notice } from '@/core/kit/Notice';
import { translate } from '@/core/model/text/translate';
import { createGroup } from '../groups';
import { stopNow, switchAllRules } from '../ruleList';

interface ListHeadProps {
  /** The switch above all the rules' own. */
  enabled: boolean;
  /**
   * Has to include groups that have only a colour and no rules. createGroup refuses the names in
   * this list, and a name missing from it would be created anew and get the first colour again.
   */
  groups: readonly string[];
}

/** What holds for all rules. */
export const ListHead = ({ enabled, groups }: ListHeadProps) => (
  <>
    <header className="card-head rules-head">
      <h2>
        <Icon name="list" size={18} />
        {translate('רשימת אקשנים')}
      </h2>
      <div className="card-actions">
        <Button size="sm" variant="ghost" icon="folder" onClick={() => void createGroup(groups)}>
          {translate('קבוצה +')}
        </Button>
        <Button size="sm" variant="stop" icon="stop" onClick={() => void stopNow()}>
          {translate('עצור עכשיו')}
        </Button>
        <span className="rules-all">
          <span className="muted small">{enabled ? translate('הכל פעיל') : translate('הכל כבוי')}</span>
          <Switch
            label={translate('כל האקשנים פעילים')}
            checked={enabled}
            onChange={next => void switchAllRules(next)}
          />
        </span>
      </div>
    </header>
    {!enabled && (
      <Notice kind="warn">
        <b>{translate('כל האקשנים כבויים.')}</b>{' '}
        {translate('שום תגובה לא תרוץ בשידור, גם לא אלה שמסומנים כפעילים. "בדיקה" עדיין עובדת.')}
      </Notice>
    )}
  </>
);
