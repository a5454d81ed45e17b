/*
 * Draws the one-line banners above the page. BannerRow is the bare row of icon, content and
 * optional close button, which banners with buttons of their own use directly. NoticeBanner fills
 * it from a BannerRecord and, for a maker's message, reports when it is seen and clicked;
 * reporting a dismissal is left to the owner's onClose.
 */
import { type ReactNode, useEffect } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { externalLink } from '@/core/kit/externalLink';
import { translate } from '@/core/model/text/translate';
import './notices.css';
import { sendMessageEvent } from './messageStore';

type BannerTone = 'info' | 'success' | 'warning';

const toneIcons: Record<BannerTone, IconName> = { warning: 'warn', success: 'sparkle', info: 'bell' };

export interface BannerRecord {
  /**
   * Names the banner for React and in the stored list of closed ones, so it must stay the same
   * across reloads and change only when a closed banner should appear anew.
   */
  key: string;
  tone: BannerTone;
  title: string;
  body: string;
  closable: boolean;
  link?: string;
  linkLabel?: string;
  /** A page of the dashboard, in place of the link. */
  route?: string;
  /** Set for a message of the maker, who is told what becomes of it. */
  messageId?: string;
}

interface NoticeBannerProps {
  banner: BannerRecord;
  onClose?: () => void;
}

export function NoticeBanner({ banner, onClose }: NoticeBannerProps) {
  const { tone, title, body, closable, link, linkLabel, route, messageId } = banner;
  useEffect(() => {
    if (messageId) void sendMessageEvent(messageId, 'seen');
  }, [messageId]);

  const follow = () => {
    // A click makes the message done with in the store, so its banner leaves the list as the link
    // is followed.
    if (messageId) void sendMessageEvent(messageId, 'clicked');
  };
  const target = route ? { href: `#/${route}` } : link ? externalLink(link) : null;
  // The record decides about the close button: NoticeCenter hands onClose to each banner of its
  // list, and closable false withholds it here.
  return (
    <BannerRow tone={tone} onClose={closable ? onClose : undefined}>
      <p className="frame-banner-text">
        {title && (
          <b>
            <bdi>{title}</bdi>
          </b>
        )}{' '}
        <span dir="auto">{body}</span>
      </p>
      {target && (
        <a {...target} href={target.href} className="frame-banner-link" onClick={follow}>
          {linkLabel || translate('לפרטים')}
        </a>
      )}
    </BannerRow>
  );
}

interface BannerRowProps {
  tone: BannerTone;
  /**
   * Replaces the icon that the tone would give, as WebControlBanner does with globe.
   */
  icon?: IconName;
  children: ReactNode;
  onClose?: () => void;
}

/** One line above the page. */
export function BannerRow({ tone, icon = toneIcons[tone], children, onClose }: BannerRowProps) {
  return (
    <div className="frame-banner" data-tone={tone}>
      <Icon name={icon} size={16} />
      {children}
      {onClose && <IconButton icon="x" size="sm" label={translate('סגור')} onClick={onClose} />}
    </div>
  );
}
