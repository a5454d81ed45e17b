import type { BattleEvent, BattleResult, BattleSupporter, BattleTeams, SideScore } from './battleEvent';
import { inTeams, joinViews } from './battleTeams';
import type { BattleBoostView, BattlePhase, BattleSideView, BattleView, BoostKind } from './battleView';

interface BattleSide {
  id: string;
  name: string;
  avatar: string;
  /** The highest one that was told. */
  score: number;
  /** The highest first. */
  contributors: BattleSupporter[];
  result: BattleResult | null;
}

interface BattleFog {
  /** The broadcaster whose score it hides. */
  anchorId: string;
  until: number;
  /** The score when it began, and what each supporter had given by then. */
  base: number;
  armyBase: (readonly [id: string, score: number])[];
  /** A higher score than the base was told during the fog. */
  revealed: boolean;
  estimate: number;
  closed: boolean;
}

interface Boost {
  kind: BoostKind;
  anchorId: string;
  until: number;
  multiple: number;
  by: string;
}

/** All that is known of a battle, in plain JSON. */
export interface BattleRecord {
  battleId: string;
  phase: BattlePhase;
  endsAt: number;
  finishedAt: number;
  lastAt: number;
  /** In the order in which they were first heard of. */
  sides: BattleSide[];
  teams?: BattleTeams;
  fogs: BattleFog[];
  boosts: Boost[];
  /** The reward of the speed challenge that is going on. */
  pendingMultiple: number;
  pendingSeconds: number;
}

const silentMs = 600_000;
/** Word of a battle's end comes within seconds; where the connection was broken just then, it never does. */
const endUntoldMs = 30_000;
const usualReward = { multiple: 2, seconds: 30 };
/** Stands for our side where the room doesn't name it. */
const us = '(us)';

const noBattle = (battleId = '', phase: BattlePhase = 'idle'): BattleRecord => ({
  battleId,
  phase,
  endsAt: 0,
  finishedAt: 0,
  lastAt: 0,
  sides: [],
  fogs: [],
  boosts: [],
  pendingMultiple: 0,
  pendingSeconds: 0,
});

/**
 * Makes one picture of all that a room tells of its battle. Scores never fall, and while a rival hides theirs, the best
 * that can be known is shown, always with what it rests on.
 */
export class BattleTracker {
  #battle: BattleRecord;
  #ownRoomId = '';
  #ownId = '';

  constructor(
    private readonly demo = false,
    battle: BattleRecord | null = null,
  ) {
    this.#battle = battle ?? noBattle();
  }

  /** The room that we are in and, where it is known, which broadcaster is our streamer. Holds for all its battles. */
  setOwn(roomId: string, anchorId?: string): void {
    this.#ownRoomId = roomId;
    if (anchorId) this.#ownId = anchorId;
  }

  /** Which broadcaster is our streamer; empty while that isn't known. */
  get ownId(): string {
    return this.#ownId;
  }

  reset(): void {
    this.#battle = noBattle();
  }

  /** To go on from after a restart. */
  get record(): BattleRecord {
    return this.#battle;
  }

  /** The computer's clock was set back by so much, or on where it is below 0: the battle ends when it would have ended. */
  setBack(ms: number): void {
    const battle = this.#battle;
    for (const moment of ['endsAt', 'finishedAt', 'lastAt'] as const)
      if (battle[moment]) battle[moment] -= ms;
    for (const passing of [...battle.fogs, ...battle.boosts]) passing.until -= ms;
  }

  /** Whether the event had anything to do with this. */
  apply(event: BattleEvent): boolean {
    if (event.battleId && event.battleId !== this.#battle.battleId) {
      if (event.kind === 'punishEnd') return false;
      this.#battle = noBattle(event.battleId, 'live');
    }
    const battle = this.#battle;
    battle.lastAt = Math.max(battle.lastAt, event.at);
    switch (event.kind) {
      case 'battle':
        this.#takeStatus(event);
        return true;
      case 'armies':
        for (const side of event.sides) this.#takeScore(side, event.at);
        this.#takeTeams(event.teams);
        if (event.end) this.#finish(event.at, 'finished');
        return true;
      case 'card':
        this.#takeCard(event);
        return true;
      case 'task':
        this.#takeTask(event);
        return true;
      case 'punishEnd':
        battle.phase = 'idle';
        battle.fogs = [];
        battle.boosts = [];
        return true;
      default:
        return false;
    }
  }

  view(now: number): BattleView {
    const { battleId, endsAt, finishedAt, sides, teams, boosts } = this.#battle;
    const phase = this.#isSilent(now) ? 'idle' : this.#battle.phase;
    const own = sides.find(({ id }) => id === this.#ownId) ?? sides[0];
    const ownFirst = [...sides].sort((a, b) => Number(b === own) - Number(a === own));
    const [ownTeam = [], ...rivals] = inTeams(ownFirst, teams);
    const [strongest = []] = rivals.sort((a, b) => scoreOf(b) - scoreOf(a));
    const viewOf = (team: BattleSide[]) => joinViews(team.map(side => this.#sideView(side, now)));
    const [ours, theirs] = [viewOf(ownTeam), viewOf(strongest)];
    let result = phase === 'live' ? null : (own?.result ?? null);
    if (!result && ours && theirs && (phase === 'finished' || phase === 'punish'))
      result = ours.score > theirs.score ? 'win' : ours.score < theirs.score ? 'lose' : 'draw';
    return {
      phase,
      battleId,
      endsAt,
      finishedAt,
      ours,
      theirs,
      others: Math.max(0, sides.length - 2),
      boosts: phase === 'live' ? boostViews(boosts, now, ownTeam) : [],
      result,
      demo: this.demo,
    };
  }

  /** When the view changes next without any event; 0 when it won't. */
  nextChange(now: number): number {
    const { phase, lastAt, boosts, fogs } = this.#battle;
    const moments = [...boosts, ...fogs].map(({ until }) => until);
    if (phase !== 'idle' && lastAt > 0) moments.push(this.#heldUntil() + 1);
    const next = Math.min(...moments.filter(moment => moment > now));
    return Number.isFinite(next) ? next : 0;
  }

  #isSilent(now: number): boolean {
    return this.#battle.lastAt > 0 && now > this.#heldUntil();
  }

  /** How long it passes for what it was when we last heard of it. */
  #heldUntil(): number {
    const { phase, lastAt, endsAt } = this.#battle;
    const silent = lastAt + silentMs;
    return phase === 'live' && endsAt > 0 ? Math.min(silent, Math.max(endsAt, lastAt) + endUntoldMs) : silent;
  }

  #side(id: string): BattleSide {
    const { sides } = this.#battle;
    let side = sides.find(known => known.id === id);
    if (!side) {
      side = { id, name: '', avatar: '', score: 0, contributors: [], result: null };
      sides.push(side);
    }
    return side;
  }

  #takeTeams(teams: BattleTeams = []): void {
    // All in one team would leave no rival.
    if (teams.length > 1) this.#battle.teams = teams;
  }

  #finish(at: number, phase: 'finished' | 'punish'): void {
    this.#battle.finishedAt ||= at;
    this.#battle.phase = phase;
  }

  #takeStatus(event: Extract<BattleEvent, { kind: 'battle' }>): void {
    const battle = this.#battle;
    const { at, status, results } = event;
    for (const { id, name, avatar, roomId } of event.anchors) {
      const side = this.#side(id);
      side.name = name || side.name;
      side.avatar = avatar || side.avatar;
      if (this.#ownRoomId && roomId === this.#ownRoomId) this.#ownId = id;
    }
    for (const side of event.sides) this.#takeScore(side, at);
    this.#takeTeams(event.teams);
    if (event.endsAt > 0) battle.endsAt = event.endsAt;

    if (status === 'live' && battle.phase === 'idle') battle.phase = 'live';
    if (status === 'finished' || status === 'punish') this.#finish(at, status);
    if (status === 'ended') {
      this.#finish(at, 'finished');
      battle.phase = 'idle';
    }
    // "Everybody has won" is what a list says that TikTok hasn't filled in.
    if (results.length === 1 || results.some(({ result }) => result !== 'win')) {
      for (const { id, result } of results) this.#side(id).result = result;
    }
    if (results.length > 0 || status === 'finished' || status === 'punish') {
      for (const fog of battle.fogs) fog.closed = true;
    }
  }

  #takeScore({ id, score, contributors }: SideScore, at: number): void {
    const side = this.#side(id);
    const fog = this.#battle.fogs.find(({ anchorId }) => anchorId === id);
    if (fog && at >= fog.until) fog.closed = true;
    if (fog && !fog.closed) {
      if (score > fog.base) fog.revealed = true;
      const before = new Map(fog.armyBase);
      const gain = contributors.reduce(
        (sum, supporter) => sum + Math.max(0, supporter.score - (before.get(supporter.id) ?? 0)),
        0,
      );
      fog.estimate = Math.max(fog.estimate, fog.base + gain);
    }
    side.score = Math.max(side.score, score);
    if (contributors.length > 0) side.contributors = [...contributors].sort((a, b) => b.score - a.score);
  }

  #takeCard(event: Extract<BattleEvent, { kind: 'card' }>): void {
    const battle = this.#battle;
    const { at, card, anchorId, multiple, by, extraSeconds } = event;
    const until = at + event.seconds * 1000;
    if (card === 'fog') this.#addFog(anchorId, at, until);
    if (card === 'time' && extraSeconds > 0 && battle.endsAt > 0) battle.endsAt += extraSeconds * 1000;
    this.#boostsAt(at).push({ kind: card, anchorId, until, multiple, by });
  }

  #addFog(anchorId: string, at: number, until: number): void {
    const battle = this.#battle;
    const running = battle.fogs.find(fog => fog.anchorId === anchorId && !fog.closed && fog.until > at);
    if (running) {
      running.until = Math.max(running.until, until);
      return;
    }
    const { score, contributors } = this.#side(anchorId);
    const armyBase = contributors.map(supporter => [supporter.id, supporter.score] as const);
    battle.fogs = battle.fogs.filter(fog => fog.anchorId !== anchorId);
    battle.fogs.push({
      anchorId,
      until,
      base: score,
      armyBase,
      revealed: false,
      estimate: score,
      closed: false,
    });
  }

  #takeTask({ at, step, seconds, multiple, rewardSeconds }: Extract<BattleEvent, { kind: 'task' }>): void {
    const battle = this.#battle;
    const boosts = this.#boostsAt(at).filter(({ kind }) => kind !== 'challenge');
    battle.boosts = boosts;
    if (step === 'start') {
      battle.pendingMultiple = multiple;
      battle.pendingSeconds = rewardSeconds;
      boosts.push({ kind: 'challenge', anchorId: us, until: at + seconds * 1000, multiple, by: '' });
    } else if (step === 'won') {
      const lasts = battle.pendingSeconds || usualReward.seconds;
      const factor = battle.pendingMultiple || usualReward.multiple;
      boosts.push({ kind: 'multiplier', anchorId: us, until: at + lasts * 1000, multiple: factor, by: '' });
    }
  }

  /** Without those that are over by then. */
  #boostsAt(at: number): Boost[] {
    this.#battle.boosts = this.#battle.boosts.filter(({ until }) => until > at);
    return this.#battle.boosts;
  }

  /** With all supporters. */
  #sideView({ id, name, avatar, score, contributors }: BattleSide, now: number): BattleSideView {
    const fog = this.#battle.fogs.find(({ anchorId, closed }) => anchorId === id && !closed);
    // Once it has lifted, an estimate still holds until TikTok has told the score.
    const isEstimate = fog !== undefined && !fog.revealed && fog.estimate > score;
    const isHidden = fog !== undefined && now < fog.until;
    return {
      id,
      name,
      avatar,
      score: isEstimate ? fog.estimate : score,
      reported: score,
      basis: isEstimate ? 'estimate' : isHidden ? (fog.revealed ? 'revealed' : 'held') : 'live',
      top: contributors,
    };
  }
}

const scoreOf = (team: readonly BattleSide[]): number => team.reduce((sum, { score }) => sum + score, 0);

const boostViews = (
  boosts: readonly Boost[],
  now: number,
  ownTeam: readonly BattleSide[],
): BattleBoostView[] =>
  boosts
    .filter(({ until }) => until > now)
    .sort((a, b) => a.until - b.until)
    .map(({ kind, anchorId, until, multiple, by }) => ({
      kind,
      side: anchorId === us || ownTeam.some(({ id }) => id === anchorId) ? 'ours' : 'theirs',
      until,
      multiple,
      by,
    }));
