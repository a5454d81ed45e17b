/*
 * Describes what a saved automation rule, the colors of rule groups and the saved card styles must
 * look like. Small schemas are built into larger ones: the media effects go into an action, the
 * actions and the card look into a rule, and the same card look into a style. Loose objects let
 * unknown keys pass, while a known key must be there unless it is marked optional.
 */
import { z } from 'zod';
import { automationAudiences } from '../automations/automations';
import { actionKinds } from '../automations/steps';
import { triggerTypes } from '../automations/triggers';
import { color, distinct, flag, number, saying, text, volume, whole, written } from './fields';

const percent = number(0, 100);

/** How an action screen draws its media. */
const mediaFx = z.looseObject({
  opacity: percent,
  key: z.enum(['none', 'black', 'white', 'green', 'blue']),
  keyStrength: percent,
  brightness: number(0, 200),
  contrast: number(0, 200),
  saturation: number(0, 300),
  hue: number(-180, 180),
  focus: flag,
  focusColor: color,
  focusTolerance: percent,
  focusRest: percent,
  focusBoost: number(100, 300),
  glow: number(0, 40),
  glowColor: color,
  scale: number(30, 200),
});

const offset = number(-50, 50);

/** How an action screen draws the viewer beside the media. */
const cardLook = z.looseObject({
  shape: z.enum(['circle', 'hexagon', 'diamond', 'rounded', 'shield']),
  frame: z.enum(['spin', 'cyber', 'glow', 'solid', 'none']),
  frameColor: color,
  frameWidth: number(0, 20).optional(),
  avatarSize: number(24, 160),
  nameSize: number(8, 40),
  nameColor: color,
  nameEffect: z.enum(['glow', 'outline', 'gradient', 'plain']),
  textSize: number(8, 32),
  textColor: color,
  giftSize: number(12, 80),
  avatarX: offset,
  avatarY: offset,
  textX: offset,
  textY: offset,
});

const action = z
  .looseObject({
    type: z.enum(actionKinds),
    url: text(),
    text: text(),
    volume,
    duration: number(0, 600),
    keys: text(300),
    scene: text(300),
    seconds: whole(-3600, 3600),
    screen: whole(1, 8),
    delay: number(0, 600),
    method: z.enum(['POST', 'GET']),
    points: whole(-1_000_000, 1_000_000),
    fx: mediaFx.optional(),
  })
  .refine(({ type, url }) => type !== 'webhook' || /^\s*https?:\/\//i.test(url), {
    // The rule editor knows this fault by the word "webhook", so it stays out of the translation.
    ...saying('הכתובת של {0} צריכה להתחיל ב-http:// או https://', 'webhook'),
  });

/**
 * A word that `trigger` doesn't know gives the issue `invalid_value`. By that code mendSection
 * tells that it must also switch the rule off, and not just fill in the usual trigger.
 */
const rule = z.looseObject({
  id: written(100),
  name: text(300),
  enabled: flag,
  group: text(100),
  trigger: z.enum(triggerTypes),
  value: text(300),
  valueMax: text(300),
  audience: z.enum(automationAudiences),
  users: text(50_000),
  uids: text(50_000),
  minTeamLevel: whole(0, 50),
  cooldown: number(0, 3600),
  userCooldown: number(0, 86_400),
  mode: z.enum(['all', 'random']),
  perGift: flag,
  perViewer: flag,
  once: flag,
  burst: whole(0, 60),
  overlay: z.looseObject({
    avatar: flag,
    name: flag,
    gift: flag,
    delay: number(0, 60),
    look: cardLook.optional(),
  }),
  actions: z.array(action).max(12),
});

export const automations = z.array(rule).refine(distinct('id'));

export const groupColors = z.record(z.string(), color);

/**
 * Titles are compared letter for letter and may not repeat: "Neon" and "neon" can stand side by
 * side.
 */
export const lookStyles = z
  .array(
    z.looseObject({
      id: written(40),
      title: written(40),
      look: cardLook,
      show: z.looseObject({ avatar: flag, name: flag, gift: flag, text: flag }),
    }),
  )
  .max(60)
  .refine(distinct('title'));
