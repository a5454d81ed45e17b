/*
 * Draws a fixed card that tells the streamer the rules of a giveaway, with a link to the simulator
 * for trying it without a stream. It takes no props and holds no state, so its sentences have to
 * be kept in step by hand with how giveaways behave.
 */
import { Card } from '@/core/kit/Card';
import { Icon } from '@/core/kit/drawings/Icon';
import { translate } from '@/core/model/text/translate';

export const HowItWorks = () => (
  <Card title={translate('איך זה עובד')}>
    <ul className="gv-rules">
      <li>
        <Icon name="user" size={18} />
        <span>{translate('כל צופה נכנס פעם אחת, גם אם כתב את מילת הקוד כמה פעמים.')}</span>
      </li>
      <li>
        <Icon name="trophy" size={18} />
        <span>{translate('מי שזכה לא יכול לזכות שוב באותה הגרלה.')}</span>
      </li>
      <li>
        <Icon name="studio" size={18} />
        <span>{translate('מספר המשתתפים והזוכים מופיעים בשידור ברכיב ההגרלה שבסטודיו.')}</span>
      </li>
      <li>
        <Icon name="flask" size={18} />
        <span>
          {translate('רוצה לנסות בלי שידור? פתח הרשמה ושלח מה')}
          <a href="#/simulator">{translate('סימולטור')}</a> {translate('הודעה עם מילת הקוד.')}
        </span>
      </li>
    </ul>
  </Card>
);
