/** What the streamer sets up for the follower count, and how it is read. */
import { choiceOr, colorOr, numberOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** Calm ones, and boards that answer every new follower. */
export const followerPlainDesigns = ['card', 'pill', 'odometer', 'milestone'] as const;
export const followerBoards = ['neon', 'flip', 'hud', 'trophy'] as const;
export type FollowerPlainDesign = (typeof followerPlainDesigns)[number];
export type FollowerBoardId = (typeof followerBoards)[number];
export type FollowerDesign = FollowerPlainDesign | FollowerBoardId;

export const followerDesign = ({ design }: WidgetSettings): FollowerDesign =>
  choiceOr<FollowerDesign>(design, [...followerPlainDesigns, ...followerBoards], 'card');

export const isFollowerBoard = (design: unknown): design is FollowerBoardId =>
  followerBoards.includes(design as FollowerBoardId);

export const defaultFollowersColor = '#ff3d2e';

export const followersColor = ({ color }: WidgetSettings): string => colorOr(color, defaultFollowersColor);

/** How far milestones are apart; 0 leaves it to the count. */
export const milestoneStep = ({ milestone }: WidgetSettings): number => numberOr(milestone, 0);
