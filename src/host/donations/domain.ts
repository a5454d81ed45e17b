/*
 * Keeps a connection to Streamlabs while donations are switched on and a token is set, and puts
 * the donations that arrive on the road as events. The handler that joins the road here picks the
 * rule for such an event, has the player show it and tells the streamer when that fails. A lost
 * connection is dialled again by a timer, so changed settings have to end both the line and a
 * pending retry first. The test route sends a simulated event down the same road, with its rule in
 * a shared variable.
 */
import type { DonationRule } from '@/core/model/data/appData';
import { isSameJson } from '@/core/model/data/mergeEdits';
import type { OperationResult } from '@/core/model/data/result';
import type { LiveEvent } from '@/core/model/events/events';
import { fillShownText } from '@/core/model/events/eventText';
import type { IntegrationsStatus } from '@/core/model/live/live';
import { testViewer } from '@/core/model/viewers/testViewer';
import { visibleName } from '@/core/model/viewers/username';
import { remember } from '../connection/remember';
import type { HostContext, Passage } from '../contract';
import { tellReasons } from '../play/reasons';
import { chooseRule } from './chooseRule';
import { type Donation, listenToStreamlabs } from './streamlabs';

type DonationEvent = Extract<LiveEvent, { type: 'donation' }>;

/**
 * The wait after a plain break. After a refused token or a busy service it is six times as long,
 * 60 seconds.
 */
const retryMs = 10_000;

/** Receives donations from the service that the streamer has connected, and shows on the stream what is set up for them. */
export default function donations(context: HostContext) {
  const { data, live, road, routes, player, services, refuse, translate, clock } = context;
  let status: NonNullable<IntegrationsStatus['streamlabs']> = { status: 'off', message: '' };
  let line: { stop(): void } | null = null;
  let cancelRetry = () => {};
  // The settings as last saved; a change is compared with them to see whether the connection must
  // be renewed.
  let settings = data.current.donations;
  /** The rule whose test is on its way, and how it went. */
  let test: { rule: DonationRule; shown?: Promise<OperationResult> } | null = null;
  const reasons = tellReasons(context);
  // After a break the service repeats its latest.
  const isNew = remember(500);

  // In the language of now: the streamer may change it while this stands there.
  const part = live.part('integrations', () => ({
    streamlabs: { ...status, message: translate(status.message) },
  }));
  const tell = (next: typeof status) => {
    status = next;
    part.changed();
  };

  // Expects no open line and no pending retry: `follow` clears both first, and after a loss the
  // line is already gone.
  function connect(): void {
    line = listenToStreamlabs(serviceAddress(), settings.token.trim(), {
      clock,
      listener: {
        connected: () => tell({ status: 'ok', message: '' }),
        donation: receive,
        lost(trouble) {
          line = null;
          tell({
            status: 'error',
            message:
              trouble === 'refused'
                ? 'Streamlabs לא מקבל את ה-Token. העתק אותו שוב מההגדרות שם.'
                : trouble === 'busy'
                  ? 'Streamlabs עמוס. מנסה שוב כל דקה.'
                  : 'אין קשר ל-Streamlabs. מנסה שוב כל 10 שניות.',
          });
          cancelRetry = clock.after(trouble ? 6 * retryMs : retryMs, connect);
        },
      },
    });
  }

  // A donation without an id can't be recognised, so it passes each time it comes.
  function receive({ id, name, amount, currency, text, isTest }: Donation): void {
    if (id && !isNew(id)) return;
    const donor = visibleName(name) || translate('תורם');
    // Donors have no TikTok account that we know of; the name is all there is.
    const user = isTest ? testViewer({ name: donor }) : { id: donor.toLowerCase(), name: donor };
    road.handle(
      { type: 'donation', user, amount, currency, text },
      { source: isTest ? 'simulated' : 'donation' },
    );
  }

  function disconnect(): void {
    cancelRetry();
    // Stopping a line doesn't call `lost`, so no new retry is set up behind this.
    line?.stop();
    line = null;
  }

  function follow(): void {
    disconnect();
    settings = data.current.donations;
    const wanted = settings.enabled && settings.token.trim() !== '';
    tell({ status: wanted ? 'connecting' : 'off', message: '' });
    if (wanted) connect();
  }

  async function show(
    rule: DonationRule,
    event: DonationEvent,
    { outcome }: Passage,
  ): Promise<OperationResult> {
    const clip = {
      what: 'clip' as const,
      kind: rule.media ? ('media' as const) : ('alert' as const),
      url: rule.media,
      text: fillShownText(rule.text, event),
      duration: rule.duration,
      volume: rule.volume,
      screen: rule.screen,
      who: { name: event.user.name, avatar: event.user.avatar ?? '' },
    };
    const sound = { what: 'sound' as const, url: rule.sound, volume: rule.volume };
    const plays = rule.sound ? [clip, sound] : [clip];
    for (const play of plays)
      services.find('feed')?.keepPlay(outcome, `donation ${rule.id} ${play.what}`, play);
    const answers = await Promise.all(plays.map(play => player.play(play)));
    // The answers keep the order of `plays`: when both fail, the clip's message is the one
    // reported.
    return answers.find(({ ok }) => !ok) ?? { ok: true };
  }

  function tellFailure({ ok, message = '' }: OperationResult): void {
    if (!ok) reasons.tell(message, translate('התראת תרומה לא הוצגה: {0}', message));
  }

  road.join('automations', 'whole', passage => {
    const { event } = passage;
    if (event.type !== 'donation') return;
    // A test shows its own rule, even one that is switched off or that another would beat for this
    // amount.
    const rule = test?.rule ?? chooseRule(data.current.donations.rules, event);
    if (!rule) return;
    const shown = show(rule, event, passage);
    if (test) test.shown = shown;
    else void shown.then(tellFailure);
  });

  routes.post('/api/donations/:id/test', ({ params }) => {
    const rule = data.current.donations.rules.find(({ id }) => id === params.id);
    if (!rule) return refuse('ההתראה כבר נמחקה.');
    const current: NonNullable<typeof test> = { rule };
    // Counts on `road.handle` reaching the handler above before it returns. `finally` then clears
    // the variable, or a later donation would get the tested rule.
    test = current;
    try {
      const currency = rule.currency.trim() || 'USD';
      const text = translate('הודעה לבדיקה');
      road.handle(
        { type: 'donation', user: testViewer(), amount: rule.amount, currency, text },
        { source: 'simulated' },
      );
    } finally {
      test = null;
    }
    return current.shown ?? refuse('הבדיקה נכשלה');
  });

  data.onChange(changed => {
    if (!changed.has('donations')) return;
    const { enabled, token, rules } = data.current.donations;
    // A changed rule with the same token leaves the line open; a changed token, or a save with
    // nothing changed, dials anew.
    const isSame = enabled === settings.enabled && token === settings.token;
    // Saved once more as it was: the streamer asks for a new connection.
    if (!isSame || isSameJson(rules, settings.rules)) follow();
    // Needed after a change of rules alone too: the next comparison must be with these rules, not
    // with those before them.
    settings = data.current.donations;
  });
  if (settings.enabled) follow();
  return disconnect;
}

/** Tests name a server of their own on this computer. */
function serviceAddress(): string {
  // Only a loopback address with a port and nothing behind it is taken; anything else, an empty
  // variable included, leads to Streamlabs.
  const own = process.env.TAVRO_STREAMLABS ?? '';
  return /^ws:\/\/127\.0\.0\.1:\d+$/.test(own) ? own : 'wss://sockets.streamlabs.com';
}
