/*
 * Puts together the chat bot's page: signing in, notes on the account, the list of rules and the
 * dialog for a new one. The bridge and its status are read here once and handed down, so the
 * warning and the sign-in card agree on whether there is a bot. The rules come from the saved data
 * instead, which is why they are listed even without a bridge.
 */
import { useState } from 'react';
import { Card } from '@/core/kit/Card';
import { Notice } from '@/core/kit/Notice';
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { BotActionsCard } from './BotActionsCard';
import { useBot } from './bot';
import './botchat.css';
import { NewBotActionDialog } from './NewBotActionDialog';
import { SignInCard } from './SignInCard';

/** Messages that the program writes into the live room's chat by itself. */
export default function BotChat({ data }: PageProps<'botchat'>) {
  // `bot` is null outside the application's window, which brings up the warning below. `status`
  // can be null even with a bot, until the first report or answer comes.
  const { bot, status } = useBot();
  // The dialog is mounted only while this is true, so closing it drops the React state it held.
  const [creating, setCreating] = useState(false);
  return (
    <div className="page">
      <PageHeader
        icon="chat"
        title={translate('בוט צ׳אט')}
        description={translate(
          'הודעות אוטומטיות בצ׳אט של השידור: תודה על מתנה, ברכה לעוקב, תזכורת כל כמה דקות. הבוט כותב מחשבון ה-TikTok שתחבר כאן.',
        )}
      />
      {!bot && (
        <Notice kind="warn">
          {translate(
            'בוט הצ׳אט עובד רק באפליקציה למחשב, כי הוא כותב דרך חלון TikTok שמחובר לחשבון שלך. פתח את TAVRO מקיצור הדרך שבשולחן העבודה.',
          )}{' '}
          {translate('הפעלת את TAVRO עם npm start? סגור אותו והפעל npm run desktop.')}
        </Notice>
      )}
      <div className="botchat-top">
        <SignInCard bot={bot} status={status} username={data.settings.tiktokUsername} />
        <Card icon="info" title={translate('חשוב לדעת')}>
          <ul className="botchat-notes">
            <li>{translate('ההתחברות נעשית בחלון של TikTok עצמו. הסיסמה לא עוברת דרך TAVRO.')}</li>
            <li>{translate('החיבור נשמר רק במחשב הזה. "התנתק" מוחק אותו.')}</li>
            <li>{translate('אם TikTok מבקש CAPTCHA, החלון נפתח לבד. פותרים והבוט ממשיך.')}</li>
            <li>{translate('כדאי לחבר חשבון נפרד לבוט, או את חשבון השידור עצמו, לפי מה שנוח לך.')}</li>
          </ul>
        </Card>
      </div>
      <BotActionsCard rules={data.automations} onCreate={() => setCreating(true)} />
      {creating && <NewBotActionDialog onClose={() => setCreating(false)} />}
    </div>
  );
}
