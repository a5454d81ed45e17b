import type { HostContext } from '../contract';

/** Only a window of the application can be signed in to TikTok: it takes this place when it is there. */
export default function chatBot({ services, refuse }: HostContext) {
  services.offer('chatBot', {
    send: () =>
      refuse(
        'בוט הצ׳אט עובד רק באפליקציה למחשב, כי הוא כותב דרך חלון TikTok שמחובר לחשבון שלך. פתח את TAVRO מקיצור הדרך שבשולחן העבודה.',
      ),
  });
}
