/*
 * Builds sample live events from the options of a test panel and asks the host, through `api`, to
 * play them. eventTests turns the options into labelled events, sendSeries sends one such event on
 * timers, and testVipEntrance and spinWheel ask for their own tests directly. Every request is
 * handed to tellFailure, which shows a toast when the host answers that it failed and stays silent
 * when it went well.
 */
import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import type { VipEntry } from '@/core/model/data/appData';
import type { OperationResult } from '@/core/model/data/result';
import type { LiveEvent } from '@/core/model/events/events';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { sampleTestUser, type TestRole } from './sampleTestUser';

/**
 * While this gift is chosen, eventTests labels the gift test with the general word for a gift;
 * with any other gift it uses that gift's own name.
 */
export const usualGift = 'Rose';

export interface TestOptions {
  role: TestRole;
  /**
   * sampleTestUser rounds this and holds it within 0 to 50; at 0 the user carries no team level at
   * all.
   */
  teamLevel: number;
  gift: string;
  likes: number;
  /** How often each event is sent. */
  repeat: number;
}

export const firstOptions: TestOptions = {
  role: 'viewer',
  teamLevel: 0,
  gift: usualGift,
  likes: 1000,
  repeat: 1,
};

interface EventTest {
  key: string;
  label: string;
  event: LiveEvent;
}

/** The events that the panel can send; `coins` is the value of one of the chosen gift. */
export function eventTests({ role, teamLevel, gift, likes }: TestOptions, coins: number): EventTest[] {
  const user = sampleTestUser(role, teamLevel);
  return [
    {
      key: 'gift',
      label: gift === usualGift ? translate('מתנה') : gift,
      event: { type: 'gift', user, gift, coins, count: 5 },
    },
    {
      key: 'big',
      label: translate('מתנה גדולה'),
      event: { type: 'gift', user, gift: 'Lion', coins: 29_999, count: 1 },
    },
    { key: 'follow', label: translate('עוקב חדש'), event: { type: 'follow', user } },
    { key: 'share', label: translate('שיתוף'), event: { type: 'share', user } },
    {
      key: 'like',
      label: translate('{0} לייקים', formatHe(likes)),
      event: { type: 'like', user, count: likes },
    },
    {
      key: 'chat',
      label: translate('הודעה בצ׳אט'),
      event: { type: 'chat', user, text: translate('איזה שידור מעולה!') },
    },
    { key: 'join', label: translate('כניסה'), event: { type: 'join', user } },
    { key: 'sub', label: translate('מנוי'), event: { type: 'subscribe', user } },
    { key: 'treasure', label: translate('תיבת אוצר'), event: { type: 'treasure', user, coins: 500 } },
  ];
}

const betweenSendsMs = 350;

/** Sends the event as often as wanted, to the end, whatever the streamer does meanwhile. */
export function sendSeries(event: LiveEvent, repeat: number): void {
  for (let send = 0; send < repeat; send++) {
    // All timers are set at once, so a series of 3 goes out after 0, 350 and 700 ms without
    // waiting for the answers.
    setTimeout(() => void tellFailure(api.simulate(event)), send * betweenSendsMs);
  }
}

export function testVipEntrance(vips: readonly VipEntry[]): void {
  // The first enabled entry in list order is tested. With an empty list, or only disabled entries,
  // nothing is sent and a hint is shown.
  const vip = vips.find(({ enabled }) => enabled);
  if (vip) void tellFailure(api.testVip(vip.id));
  else toast.info(translate('עוד אין כניסות VIP. הוסף אחת במסך כניסות VIP.'));
}

export const spinWheel = (): void => void tellFailure(api.spinWheel());

/** What goes well is seen on the canvas. */
async function tellFailure(asked: Promise<OperationResult>): Promise<void> {
  const { ok, message } = await asked;
  if (ok) return;
  toast.error(
    message
      ? translate('הבדיקה נכשלה: {0}', translate(message))
      : translate('הבדיקה נכשלה. ודא שהאפליקציה פועלת.'),
  );
}
