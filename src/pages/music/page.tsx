/*
 * Puts the music page together from two sources: the live music state, which feeds the player, the
 * queue and the playlists, and the saved settings, which feed the source, audience and command
 * cards. Changes to the settings come back through one save function that the cards share. The
 * page keeps no copy of either, so it shows a change once new props arrive.
 */
import { tellSaved } from '@/core/forms/tellSaved';
import { Switch } from '@/core/kit/controls/Switch';
import { Notice } from '@/core/kit/Notice';
import { PageHeader } from '@/core/kit/PageHeader';
import { isDesktopWindow } from '@/core/live/dashboardHello';
import type { MusicConfig } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';
import type { PageProps } from '@/dashboard/pageContract';
import { LinkCard } from '@/overlay/editing/linkCard/LinkCard';
import { CommandsCard } from './CommandsCard';
import './music.css';
import { NowPlayingCard } from './NowPlayingCard';
import { PlaylistsCard } from './playlists/PlaylistsCard';
import { QueueCard } from './QueueCard';
import { SourceCard } from './SourceCard';
import { WhoCard } from './WhoCard';

/**
 * A card passes only the keys it changes, and may add a text for when the save is done.
 */
export type SaveMusic = (change: Partial<MusicConfig>, done?: string) => Promise<boolean>;

/** Each change is saved at once, over the newest stored settings. */
const save: SaveMusic = async (change, done) => {
  // Merges into the section handed to the callback, not into the settings the page was drawn with.
  // A card that sends only source therefore can't bring back an older value of enabled. The merge
  // is shallow: a new roles list replaces the old one whole.
  const result = await saveSection('music', current => ({ ...current, ...change }), { atOnce: true });
  return tellSaved(result, { done });
};

/** The songs that viewers ask for. */
export default function MusicPage({ live, data, client }: PageProps<'music'>) {
  const { music } = live;
  // Still holds the old values while a save is running. That is why the switch in the header picks
  // its message by the new value it is given, not by settings.enabled.
  const settings = data.music;
  // Besides the texts, this decides on the notice about the desktop app: it is shown only for
  // YouTube outside the desktop window, as Spotify plays the songs in its own app.
  const isSpotify = settings.source === 'spotify';
  return (
    <div className="page">
      <PageHeader
        icon="music"
        title={translate('נגן מוזיקה')}
        description={
          isSpotify
            ? translate('הצופים מבקשים שירים בצ׳אט והם נכנסים לתור בספוטיפיי שלך.')
            : translate(
                'הצופים מבקשים שירים מ-YouTube בצ׳אט, ואתה שולט במה שמתנגן. השירים מתנגנים מהמחשב, כמו ההקראה.',
              )
        }
        actions={
          <span className="row">
            <span>{settings.enabled ? translate('בקשות פתוחות') : translate('בקשות סגורות')}</span>
            <Switch
              checked={settings.enabled}
              label={translate('בקשות שירים מהצ׳אט')}
              onChange={enabled =>
                void save(
                  { enabled },
                  enabled ? translate('בקשות השירים פתוחות') : translate('בקשות השירים סגורות'),
                )
              }
            />
          </span>
        }
      />
      <SourceCard settings={settings} spotify={music.spotify} onSave={save} />
      {!isSpotify && !isDesktopWindow() && (
        <Notice kind="warn">
          {translate('השירים מתנגנים רק באפליקציה למחשב. כאן אפשר לנהל את התור, אבל לא תשמע אותם.')}{' '}
          {translate('הפעלת את TAVRO עם npm start? סגור אותו והפעל npm run desktop.')}
        </Notice>
      )}
      <div className="columns">
        <NowPlayingCard music={music} isSpotify={isSpotify} isOpen={settings.enabled} />
        <QueueCard queue={music.queue} />
      </div>
      <PlaylistsCard music={music} isSpotify={isSpotify} />
      <div className="columns">
        <WhoCard settings={settings} onSave={save} />
        <CommandsCard settings={settings} onSave={save} />
      </div>
      <LinkCard
        {...{ live, data, client }}
        linkKey="musicPlayer"
        title={translate('ווידג׳ט הנגן')}
        icon="music"
        height={200}
      />
    </div>
  );
}
