/*
 * Shows the game card and the challenge controls with sample data, so that their looks can be seen
 * side by side. `Card` fills one whole card with working fields, and `Challenges` puts the status
 * pill and the buttons through a list of states. Both take their challenge from the same helper
 * and override only what differs.
 */
import '../kit/base.css';
import { useState } from 'react';
import { useGifts } from '@/overlay/gifts';
import { AmountField } from '../forms/AmountField';
import { AddToStudioButton } from '../kit/AddToStudioButton';
import { SaveBar } from '../kit/controls/SaveBar';
import { ConfirmHost } from '../kit/windows/ConfirmHost';
import { Toaster } from '../kit/windows/Toaster';
import { type ChallengeState, emptyTeamChallenge } from '../model/challenges/teamChallenge';
import { defaultAppData } from '../model/data/defaultAppData';
import { ChallengeControls } from './ChallengeControls';
import { ChallengeStatus } from './ChallengeStatus';
import { DurationChips } from './DurationChips';
import { GameCard } from './GameCard';
import { GameCardFoot } from './GameCardFoot';
import { GiftChooser } from './GiftChooser';
import { LengthField } from './LengthField';
import { MoreOptions } from './MoreOptions';
import { ResultHoldField } from './ResultHoldField';
import { TeamPointsAdjuster } from './TeamPointsAdjuster';

/**
 * Shared sample data at module level; the components only read it.
 */
const data = defaultAppData();
/**
 * One team has a best member and the other has null there, so both cases are on view.
 */
const teams = [
  {
    name: 'אדומים',
    color: '#ff2d55',
    gifts: [],
    score: 12_480,
    members: 14,
    mvp: { name: 'Noa', avatar: '', score: 310 },
  },
  { name: 'כחולים', color: '#3b82f6', gifts: [], score: 9_120, members: 11, mvp: null },
];
/**
 * Five minutes long with 2:03 left: `endsAt` lies 123,000 ms after the moment of the call, to
 * agree with `remainingMs`. `change` is spread last, so whatever it names wins over these values.
 */
const challenge = (change: Partial<ChallengeState>): ChallengeState => ({
  ...emptyTeamChallenge,
  durationMs: 300_000,
  remainingMs: 123_000,
  endsAt: Date.now() + 123_000,
  teams,
  ...change,
});

/**
 * `Toaster` and `ConfirmHost` are placed on the page too, for the messages and questions that the
 * controls bring up.
 */
export function Card() {
  // Shared by the length field, the chips and the amount field, so a change in one shows in all
  // three. The starting 120 is among the choices of both rows of chips, which therefore have it
  // pressed.
  const [seconds, setSeconds] = useState(120);
  const [hold, setHold] = useState(0);
  // Only the first chooser shows this value and can clear it. The second stays empty and the third
  // keeps a name meant to be missing from the list, yet a pick in either of them lands here.
  const [gift, setGift] = useState('rose');
  const { gifts } = useGifts();
  // Built again in each drawing, so changing a field also moves `endsAt` to 123 seconds from then.
  const c = challenge({ status: 'running' });
  return (
    <div className="page">
      <GameCard
        id="game-teams"
        icon="users"
        title="ניקוד קבוצות"
        description="הצופים מצטרפים לקבוצה בפקודה בצ׳אט, מתנות שבחרת מוסיפות או מורידות נקודות, ואתה יכול להוסיף ולהוריד ביד."
        state={<ChallengeStatus c={c} />}
        studio={<AddToStudioButton data={data} kind="teams" what="ניקוד הקבוצות" />}
        link="teams"
        live={
          <>
            <TeamPointsAdjuster teams={teams} onAdd={async () => false} />
            <ChallengeControls game="teams" c={c} scored dirty={false} what="ניקוד הקבוצות" />
          </>
        }
        settings={
          <>
            <div className="row">
              <GiftChooser
                value={gift}
                onChange={setGift}
                onRemove={() => setGift('')}
                gifts={gifts}
                label="מתנה"
              />
              <GiftChooser value="" onChange={setGift} gifts={gifts} label="מתנה" />
              <GiftChooser value="Nowhere listed" onChange={setGift} gifts={gifts} label="מתנה" />
            </div>
            <LengthField value={seconds} onChange={setSeconds} label="אורך הסבב" min={0} />
            <DurationChips value={seconds} onChange={setSeconds} options={[0, 60, 90, 120]} />
            <ResultHoldField value={hold} onChange={setHold} />
            <MoreOptions title="אפשרויות נוספות">
              <AmountField label="יעד לניצחון" min={0} max={600} value={seconds} onChange={setSeconds} />
            </MoreOptions>
            <GameCardFoot>
              <SaveBar draft={{ dirty: true, busy: false, discard: () => {} }} onSave={() => {}} />
            </GameCardFoot>
          </>
        }
      />
      <Toaster />
      <ConfirmHost />
    </div>
  );
}

/**
 * The controls are drawn here without `Toaster` and `ConfirmHost`, unlike in `Card`.
 */
export function Challenges() {
  // Each pair is a challenge and its `dirty` flag. The second entry shows a running challenge with
  // unsaved rules, where restart is disabled and the hint to save appears. The third has no clock,
  // so its pill carries no time and the pause button is gone.
  const states: [ChallengeState, boolean][] = [
    [challenge({ status: 'idle' }), false],
    [challenge({ status: 'running' }), true],
    [challenge({ status: 'running', durationMs: 0 }), false],
    [challenge({ status: 'paused' }), false],
    [challenge({ status: 'sudden' }), false],
    [challenge({ status: 'ended' }), false],
  ];
  // `scored` is false for the idle entry alone, which disables its reset button. The index can
  // serve as key because the list keeps its order and length.
  return (
    <div className="page">
      {states.map(([c, dirty], index) => (
        <div key={index} className="card">
          <ChallengeStatus c={c} />
          <ChallengeControls
            game="teams"
            c={c}
            scored={c.status !== 'idle'}
            dirty={dirty}
            what="ניקוד הקבוצות"
          />
        </div>
      ))}
    </div>
  );
}
