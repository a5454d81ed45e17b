/** By which a gift's name is compared: streamers write it by hand, and TikTok changes its capitals now and then. */
export const giftKey = (gift: string): string => gift.trim().toLowerCase();
