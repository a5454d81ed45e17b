/*
 * Draws the card from a finished profile, the id of its look and the celebration that is running,
 * if any. It holds no state or timer: what moves is started by the celebration's serial, which
 * useFollowCelebration raises. The parts that belong to a single look are chosen by comparing the
 * id, and the line at the bottom is left to ProfileFooter.
 */
import { formatCompact, formatNumber } from '@/core/model/text/numbers';
import { translate, wordAfter } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { Face } from '@/overlay/art/Face';
import { CountUpNumber } from '@/overlay/text/CountUpNumber';
import { FittedName } from '@/overlay/text/FittedName';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { ProfileFooter } from './ProfileFooter';
import type { Profile } from './profile';
import { profileCardSettings } from './settings';
import type { Celebration } from './useFollowCelebration';
import './profileCard.css';

interface ProfileCardProps {
  profile: Profile;
  /**
   * The id of a theme from themes.ts. An id without a branch here still gets the common parts.
   */
  look: string;
  settings: WidgetSettings;
  /**
   * Null while nobody is celebrated; then the pulse, the +1 and the flying follower aren't in the
   * page at all.
   */
  celebration: Celebration | null;
}

/**
 * The serial is the key of the pulse, the +1 and the flight, so a follower who comes during a
 * celebration gets new elements whose animations start from the beginning. With a stable key React
 * would keep the old ones, and just the name would change. data-hit goes 1, 0, 1 for serials 1, 2,
 * 3.
 */
export function ProfileCard({ profile, look, settings, celebration }: ProfileCardProps) {
  // The name may be empty, and then the handle stands in for it. The handle comes without its
  // sign, which is added again below.
  const { name, handle, avatar, followers, real } = profile;
  return (
    <div
      className="pf"
      data-theme={look}
      data-panel="own"
      data-glow-part="card"
      // Two names for one movement, so that the next follower lets it play again.
      data-hit={celebration ? celebration.serial % 2 : undefined}
    >
      {look === 'holo' && (
        <>
          <i className="pf-foil" />
          <span className="pf-ribbon" data-own-color="">
            {translate('קלף יוצר')}
            {real && <b>LIVE</b>}
          </span>
        </>
      )}
      {look === 'banner' && <i className="pf-strip" />}
      <div className="pf-picture">
        {look === 'halo' && <i className="pf-ring" />}
        <Face user={{ name: name || handle, avatar }} className="pf-face" />
        {celebration && <i key={celebration.serial} className="pf-pulse" />}
      </div>
      <div className="pf-who">
        <FittedName name={name || handle} className="pf-name" />
        {handle && (
          <span className="pf-handle">
            <NameLine name={`@${handle}`} />
          </span>
        )}
      </div>
      <div className="pf-followers">
        <b dir="ltr">
          <CountUpNumber value={followers} compact />
        </b>{' '}
        {wordAfter(formatCompact(followers), translate('עוקבים¦unit'))}
        {celebration && (
          <span key={celebration.serial} className="pf-plus">
            <bdi dir="ltr">+1</bdi>
          </span>
        )}
      </div>
      {profileCardSettings.stats.read(settings.stats) && <Figures {...profile} />}
      <div className="pf-foot">
        <ProfileFooter {...{ profile, look, settings }} />
      </div>
      {celebration && (
        <div key={celebration.serial} className="pf-flight" data-own-color="">
          <Face user={celebration.user} className="pf-follower" />
          <NameLine name={celebration.user.name} />
        </div>
      )}
    </div>
  );
}

/**
 * Likes are shortened, while viewers and follows are written in full. wordAfter gets the figure as
 * it is written, not the raw number.
 */
function Figures({ likes, viewers, follows }: Profile) {
  const figures = [
    [formatCompact(likes), translate('לייקים¦unit')],
    [formatNumber(viewers), translate('צופים¦unit')],
    [`+${formatNumber(follows)}`, translate('היום')],
  ] as const;
  // The translated caption is the key of its figure, so the three captions must differ in every
  // language.
  return (
    <div className="pf-figures">
      {figures.map(([figure, name]) => (
        <span key={name}>
          <b>
            <TextLine whole text={figure} />
          </b>{' '}
          <TextLine whole text={wordAfter(figure, name)} />
        </span>
      ))}
    </div>
  );
}
