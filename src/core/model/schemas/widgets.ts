/*
 * Describes the form of widgets: `profiles` is a non-empty list of records that each hold widgets
 * and a theme, and `links` is a list of the same widget records under another rule for ids.
 */
import { z } from 'zod';
import { lookStyleIds } from '../data/appData';
import { allWidgetKinds } from '../widgets/widget';
import { color, distinct, flag, number, text, written } from './fields';

const rect = z.looseObject({
  x: number(-40, 140),
  y: number(-40, 140),
  w: number(3, 100),
  h: number(3, 100),
});

/** Settings are open records: looks, resets and the marks of older versions live there beside the kind's own. */
const widget = z.looseObject({
  id: written(100),
  kind: z.enum(allWidgetKinds),
  name: text(80),
  visible: flag,
  scale: number(0.3, 3),
  rect: z.looseObject({ portrait: rect, landscape: rect }),
  settings: z.record(z.string(), z.unknown()),
});

/**
 * `extend` replaces the rule for the id: `link-a1` passes, a bare `link-` doesn't. Unlike in a
 * profile, repeated ids aren't looked for here.
 */
export const links = z.array(widget.extend({ id: z.string().regex(/^link-[\w-]+$/) }));

const profile = z.looseObject({
  id: written(100),
  name: written(60),
  widgets: z.array(widget).refine(distinct('id')),
  theme: z.looseObject({ style: z.enum(lookStyleIds), accent: color }),
});

export const profiles = z.array(profile).min(1).refine(distinct('id'));
