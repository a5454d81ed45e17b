import type { ChatBotService } from '@/host/chatBot/service';
import type { HostContext } from '@/host/contract';
import type { ChatBot } from './chatBot';

/** The bot as the host's domains know it: it writes to the stream that is on air. */
export const hostService = (
  { live, refuse }: Pick<HostContext, 'live' | 'refuse'>,
  bot: ChatBot,
): ChatBotService => ({
  send(text) {
    const { status, username } = live.read('conn');
    if (status !== 'connected') return refuse('הבוט כותב רק כש-TAVRO מחובר לשידור.');
    if (!bot.status.loggedIn) return refuse('הבוט לא מחובר ל-TikTok. חבר אותו בעמוד בוט הצ׳אט.');
    return bot.say(text, username) ? { ok: true } : refuse('אין מה לכתוב: ההודעה ריקה.');
  },
});
