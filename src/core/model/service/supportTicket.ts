import { z } from 'zod';

/** Requests to the maker: what a page may send, and what comes back. */

export const ticketKinds = ['idea', 'bug', 'other'] as const;
export type TicketKind = (typeof ticketKinds)[number];

export const maxTicketText = 4000;

const ticketText = z.string().trim().min(1).max(maxTicketText);

export const ticketFormSchema = z.object({
  kind: z.enum(ticketKinds),
  title: z.string().trim().min(1).max(120),
  text: ticketText,
  email: z
    .string()
    .trim()
    .max(200)
    .regex(/^([^\s@]{1,100}@[^\s@]{1,100}\.[^\s@]{2,40})?$/)
    .default(''),
  /** The dashboard page from which it was written. */
  screen: z.string().regex(/^[a-z0-9-]{1,40}$/),
});
export type NewTicket = z.infer<typeof ticketFormSchema>;

export const ticketReplySchema = z.object({ text: ticketText });

export const ticketSchema = z.object({
  id: z.string(),
  kind: z.enum(ticketKinds),
  title: z.string().max(120),
  status: z.enum(['new', 'open', 'waiting', 'done']),
  created: z.number(),
  updated: z.number(),
  messages: z
    .array(z.object({ from: z.enum(['user', 'owner']), text: z.string().max(maxTicketText), at: z.number() }))
    .max(60),
  /** When the maker last wrote; 0 for never. */
  lastOwnerAt: z.number(),
});
export type SupportTicket = z.infer<typeof ticketSchema>;
