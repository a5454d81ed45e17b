/*
 * Draws a message beside an icon, both styled by its kind.
 */
import type { ReactNode } from 'react';
import { Icon } from './drawings/Icon';
import type { IconName } from './drawings/iconNames';
import { keepPrefixes } from './keepPrefixes';
import './Notice.css';

type NoticeKind = 'info' | 'ok' | 'warn' | 'err';

/**
 * Warnings and errors share an icon; the class and the alert role of 'err' tell them apart.
 */
const kindIcons: Record<NoticeKind, IconName> = { info: 'info', ok: 'check', warn: 'warn', err: 'warn' };

interface NoticeProps {
  kind?: NoticeKind;
  icon?: IconName;
  children?: ReactNode;
}

/**
 * The default of `icon` reads `kind`, so `kind` has to be taken out first.
 */
export function Notice({ kind = 'info', icon = kindIcons[kind], children }: NoticeProps) {
  return (
    <div className={`notice ${kind}`} role={kind === 'err' ? 'alert' : undefined}>
      <Icon name={icon} size={18} />
      <div className="notice-text">{keepPrefixes(children)}</div>
    </div>
  );
}
