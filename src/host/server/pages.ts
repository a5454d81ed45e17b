import { readFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { translate } from '@/core/model/text/translate';

/** Where the pages come from: the folder of a build, or whoever makes them on the spot. */
export type PageSource = string | ((request: IncomingMessage, response: ServerResponse) => void);

/**
 * Which page stands at an address; null where there is none. Broadcasting programs keep these addresses for
 * years, so upper and lower case and a slash at the end make no difference.
 */
export function pageAt(path: string): 'index.html' | 'overlay.html' | 'deck.html' | null {
  if (path === '/' || path === '/index.html') return 'index.html';
  if (/^\/pad\/?$/i.test(path)) return 'deck.html';
  const overlay = /^\/(live(\/(portrait|landscape))?|w\/[a-z0-9-]+|dock)(\/overlay\.html)?\/?$/i;
  return overlay.test(path) || path === '/overlay.html' ? 'overlay.html' : null;
}

/** What a phone needs for its page, its icons included. The code of the other pages lies beside it, and is no secret. */
export const isPadFile = (method: string, url: string): boolean =>
  method === 'GET' && /^\/(pad(\/([\w-]+\.\w+)?)?|assets\/[\w.-]+)(\?|$)/i.test(url);

/** The build that the pages belong to; empty where they are made on the spot. */
export function buildOf(source: PageSource): string {
  if (typeof source !== 'string') return '';
  try {
    return String(JSON.parse(readFileSync(join(source, 'build.json'), 'utf8')).build ?? '');
  } catch {
    return '';
  }
}

/** Serves whatever no route has taken. */
export function servePages(server: FastifyInstance, source: PageSource): void {
  server.setNotFoundHandler((request, reply) => {
    const path = request.url.split('?')[0] ?? '/';
    const page = pageAt(path);
    if (
      !['GET', 'HEAD'].includes(request.method) ||
      (!page && /^\/(api|pad\/api|media|ws)(\/|$)/.test(path))
    ) {
      return reply.code(404).send({ ok: false, message: translate('זה לא זמין בגרסה הזו של TAVRO.') });
    }
    if (typeof source !== 'string') {
      reply.hijack();
      source(request.raw, reply.raw);
      return reply;
    }
    // Files of a build carry their hash in their names; the pages themselves must always be the newest.
    if (path.startsWith('/assets/')) reply.header('cache-control', 'public, max-age=31536000, immutable');
    else reply.header('cache-control', 'no-cache');
    return reply.sendFile(page ?? path, source, { cacheControl: false });
  });
}
