/*
 * Greets a streamer who has no rules yet and offers three ways on. A click on a template builds
 * its rule and passes it to onStart, the button in the footer calls onScratch, and the import
 * button jumps to the settings without telling the parent. The component keeps no state and saves
 * nothing itself.
 */
import { Button } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { Mascot } from '@/core/kit/drawings/Mascot';
import { jumpTo } from '@/core/links/jumpTarget';
import type { AutomationRule } from '@/core/model/automations/automations';
import { ruleTemplates } from '@/core/model/automations/rule';
import { translate } from '@/core/model/text/translate';

/**
 * Both callbacks leave it to the parent to open, store or drop what was begun.
 */
interface RulesEmptyStateProps {
  /**
   * Gets the result of build(), which runs on the click and not while rendering, so a second click
   * builds again.
   */
  onStart: (rule: AutomationRule) => void;
  /** Begins with nothing. */
  onScratch: () => void;
}

/** Before the first rule: what a rule is, and some to begin with. */
export const RulesEmptyState = ({ onStart, onScratch }: RulesEmptyStateProps) => (
  <div className="rules-empty">
    <Mascot size={84} />
    <h3>{translate('עוד אין אקשנים')}</h3>
    <p className="muted">
      {translate(
        'אקשן הוא תגובה קבועה לשידור: כשמישהו שולח מתנה, כותב פקודה או מגיע ל-1,000 לייקים, TAVRO מציג סרטון, מנגן צליל או מקיש על מקש במשחק, בלי שתיגע בכלום.',
      )}
    </p>
    <ul aria-label={translate('התחלות מוכנות')}>
      {ruleTemplates().map(({ id, icon, title, description, build }) => (
        <li key={id}>
          <button type="button" className="rules-start" onClick={() => onStart(build())}>
            <Icon name={icon} size={20} />
            <b>{title}</b>
            <small>{description}</small>
          </button>
        </li>
      ))}
    </ul>
    <footer>
      <Button icon="plus" onClick={onScratch}>
        {translate('התחל מאפס')}
      </Button>
      <p className="muted small">
        {translate('יש לך אקשנים ב-TikFinity?')}{' '}
        <Button size="sm" variant="ghost" icon="import" onClick={() => jumpTo('settings', 'import')}>
          {translate('ייבא אותן בהגדרות')}
        </Button>
      </p>
    </footer>
  </div>
);
