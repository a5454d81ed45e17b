/*
 * Lets the streamer sign the bot in to TikTok, send a test message and sign out again. Which side
 * of the card is shown depends on `status` alone: no handler here changes it after a call, so the
 * sign-in button gives way to the test row once the parent passes a new status. Signing in and
 * testing go through one shared guard and report their end in a toast, while signing out has its
 * own path with a confirmation.
 */
import { useRef, useState } from 'react';
import type { BotBridge } from '@/core/desktop/desktop';
import { TextInput } from '@/core/forms/TextInput';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { Notice } from '@/core/kit/Notice';
import { StatusPill } from '@/core/kit/StatusPill';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';
import type { BotStatus } from './bot';

interface SignInCardProps {
  bot: BotBridge | null;
  status: BotStatus | null;
  /** Of the streamer, in whose live room the bot writes. */
  username: string;
}

export function SignInCard({ bot, status, username }: SignInCardProps) {
  const [text, setText] = useState(() => translate('בדיקת חיבור של הבוט'));
  const [busy, setBusy] = useState(false);
  // State would not do as the guard: two clicks before the next render would both read the old
  // `busy`. The ref changes at once, and `busy` is only for the buttons.
  const calling = useRef(false);

  /** One call at a time; one that fails counts as refused. */
  const call = async (ask: () => Promise<unknown>, done: string, failure: string) => {
    if (calling.current) return;
    calling.current = true;
    setBusy(true);
    // Success is exactly `true`. A rejection becomes false, and another answer, such as undefined,
    // shows the failure text as well.
    const answer = await ask().catch(() => false);
    calling.current = false;
    setBusy(false);
    if (answer === true) toast(done);
    else toast.error(failure);
  };
  const logIn = () => {
    // `bot.login` is handed over uncalled and later run as `ask()`, so it has to work without
    // `this`.
    if (bot) void call(bot.login, translate('הבוט מחובר ל-TikTok'), translate('ההתחברות לא הושלמה'));
  };
  const test = () => {
    if (!bot || !username) return void toast.error(translate('כתוב קודם את שם המשתמש שלך בפס העליון'));
    void call(
      () => bot.test(text, username),
      translate('ההודעה בדרך לצ׳אט של השידור'),
      translate('ההודעה לא נשלחה. נסה שוב.'),
    );
  };
  const logOut = async () => {
    const sure = await confirm({
      title: translate('להתנתק מ-TikTok?'),
      body: translate('החיבור של הבוט יימחק מהמחשב. הבוט לא יכתוב עד שתתחבר שוב.'),
      confirmLabel: translate('התנתק'),
      danger: true,
    });
    // Nothing is set here afterwards; the card turns to its signed-out side when a status says so.
    if (sure) await bot?.logout().catch(() => {});
  };

  return (
    <Card icon="user" title={translate('מצב ההתחברות')} actions={<State status={status} />}>
      {status?.loggedIn ? (
        <>
          <div className="row botchat-test">
            <TextInput label={translate('הודעת בדיקה')} value={text} maxLength={150} onChange={setText} />
            <Button icon="play" disabled={!bot} busy={busy} onClick={test}>
              {translate('שלח בדיקה')}
            </Button>
          </div>
          <div>
            <Button variant="ghost" icon="x" onClick={() => void logOut()}>
              {translate('התנתק מ-TikTok')}
            </Button>
          </div>
        </>
      ) : (
        <div>
          <Button variant="primary" icon="user" disabled={!bot} busy={busy} onClick={logIn}>
            {translate('התחבר ל-TikTok')}
          </Button>
        </div>
      )}
      {status?.message && <Notice kind="warn">{translate(status.message)}</Notice>}
      {status?.sending && (
        <p className="muted small">{translate('שולח הודעות… ({0} בתור)', status.queued)}</p>
      )}
    </Card>
  );
}

function State({ status }: { status: BotStatus | null }) {
  // Null means that nothing is known, which is different from being signed out, so the pill makes
  // no claim.
  if (!status) return <StatusPill kind="idle">…</StatusPill>;
  return status.loggedIn ? (
    <StatusPill kind="ok">{translate('מחובר ל-TikTok')}</StatusPill>
  ) : (
    <StatusPill kind="idle">{translate('לא מחובר')}</StatusPill>
  );
}
