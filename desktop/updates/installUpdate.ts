import { dirname, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { app, type BrowserWindow } from 'electron';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { callCard } from '../card';
import { openInstallCard } from './installCard';
import { startApart } from './startApart';
import type { Updates } from './updates';

interface InstallationParts {
  window: BrowserWindow;
  updates: Updates;
  /** Where the pages of this build lie. */
  pages: string;
}

/** The update card has the same place in it as the card that follows it. */
const cardWindow = { width: 480, height: 500 };

/** The installer's ways: keep shortcuts and pins as they are, ask nothing; start the application after. */
const quietly = ['--updated', '/S'];
const thenOpen = '--force-run';

/**
 * Shows the update card, waits for what is still missing of the download, and hands over to the installer: now the
 * application has to end. False when there is nothing sound to install; the window shows the card then too.
 */
export async function installUpdate({ window, updates, pages }: InstallationParts): Promise<boolean> {
  shrink(window);
  await window.loadFile(join(pages, 'update.html'));
  const texts = {
    title: translate('מעדכנים את TAVRO'),
    version: translate('גרסה {0}', updates.status().version),
    note: translate('ההגדרות והקבצים שלך נשארים. TAVRO ייפתח לבד כשההתקנה תסתיים.'),
  };
  const { code: lang, dir } = currentLanguage();
  const steps = [translate('הורדה¦step'), translate('התקנה'), translate('פתיחה מחדש')];
  await callCard(window, 'setTexts', { ...texts, lang, dir, steps });

  const tell = () =>
    callCard(window, 'setProgress', updates.status().percent, translate('מוריד את הגרסה החדשה…'), 0);
  await tell();
  const telling = setInterval(() => void tell().catch(() => {}), 250);
  const installer = await updates.installer().finally(() => clearInterval(telling));
  if (!installer) return false;

  await callCard(window, 'setProgress', 100, translate('ההורדה הושלמה'), 0);
  // Long enough to see the bar full.
  await wait(700);
  const installing = translate('מתקין את הגרסה החדשה…');
  await callCard(window, 'setProgress', 0, installing, 1);
  const { x, y, width: w, height: h } = window.getContentBounds();
  const folder = dirname(app.getPath('exe'));
  const opening = translate('פותח את הגרסה החדשה…');
  const parts = {
    source: join(app.getAppPath(), 'InstallCard.cs'),
    page: join(pages, 'install.html'),
    icon: join(pages, 'icon.png'),
  };
  const place = join(dirname(installer), 'card');
  // The installation goes on without a card.
  await openInstallCard({ ...texts, dir, x, y, w, h, installing, opening, folder }, parts, place).catch(
    () => {},
  );
  await startApart(installer, [...quietly, thenOpen]);
  return true;
}

/** For an update that waited until the application was closed: it stays closed. */
export async function installAfterwards(updates: Updates): Promise<void> {
  const installer = updates.status().state === 'ready' && (await updates.installer());
  if (installer) await startApart(installer, quietly);
}

function shrink(window: BrowserWindow): void {
  window.unmaximize();
  const { x, y, width, height } = window.getContentBounds();
  window.setMinimumSize(cardWindow.width, cardWindow.height);
  window.setContentBounds({
    x: Math.round(x + (width - cardWindow.width) / 2),
    y: Math.round(y + (height - cardWindow.height) / 2),
    ...cardWindow,
  });
}
