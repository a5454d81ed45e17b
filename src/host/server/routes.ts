import type { FastifyInstance, FastifyReply, FastifyRequest, HTTPMethods } from 'fastify';
import { z } from 'zod';
import { isRecord } from '@/core/model/data/parseRecord';
import type { OperationResult } from '@/core/model/data/result';
import {
  type AddRoute,
  FileAnswer,
  type HostRequest,
  type Log,
  RawAnswer,
  type RouteHandler,
  type RouteOptions,
  type Routes,
} from '../contract';
import { isOwnFault } from '../store/faults';
import { isTooDeep } from '../store/tooDeep';
import { fromDashboard } from './callers';
import { readAll } from './readAll';

declare module 'fastify' {
  interface FastifyContextConfig {
    network?: boolean;
  }
}

export interface RouteHooks {
  log: Log;
  /** Puts everything a request has changed on disk and on its way to the pages; throws when it can't. */
  settle: () => void;
  /** Whether the disk takes nothing more. */
  isFull: () => boolean;
  translate: (source: string) => string;
}

const usualBytes = 4 * 1024 * 1024;
const anything = z.unknown();

/** A request that can't be carried out, with the status for those who look at it. */
class BadRequest extends Error {
  constructor(readonly status: number) {
    super();
  }
}

export function addRoutes(server: FastifyInstance, { log, settle, isFull, translate }: RouteHooks): Routes {
  // Any JSON value may be a body, also `true` or none at all, and uploads come as they are: so the server
  // leaves every body alone and each route reads its own.
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('*', (_request, _payload, done) => done(null));

  const notSaved = (): OperationResult => ({
    ok: false,
    message: translate('הנתונים לא נשמרים בדיסק. בדוק שיש בו מקום פנוי.'),
    later: true,
  });
  const failed = (): OperationResult => ({ ok: false, message: translate('הפעולה נכשלה. נסה שוב.') });

  const adder =
    (method: HTTPMethods): AddRoute =>
    (url: string, ...given: [RouteHandler] | [RouteOptions, RouteHandler]) => {
      const [options, handler] = given.length === 1 ? [{}, given[0]] : given;
      const {
        body = anything,
        refused = failed,
        maxBytes = usualBytes,
        network = false,
        isEdit = method !== 'GET' && method !== 'POST',
      }: RouteOptions = options;
      server.route({
        method,
        url,
        config: { network },
        handler: async (request, reply) => {
          try {
            if (isEdit && isFull()) return await send(reply.code(500), notSaved());
            const isJson = body !== 'raw' && method !== 'GET';
            const sent = isJson ? body.safeParse(await readJson(request, maxBytes)) : null;
            if (sent?.error || isTooDeep(sent?.data)) return await send(reply, refused());
            const answer = await handler(read(request, sent?.data));
            if (method !== 'GET') {
              try {
                settle();
              } catch (error) {
                log.error(`${method} ${url} is not on the disk`, error);
                const isDone = !isEdit && isRecord(answer) && answer.ok === true && !isOwnFault(error);
                if (!isDone) return await send(reply.code(500), notSaved());
                return await send(reply, { message: notSaved().message, ...answer });
              }
            }
            return await send(reply, answer);
          } catch (error) {
            const bad = error instanceof BadRequest;
            if (!bad) log.error(`${method} ${url} failed`, error);
            reply.code(bad ? error.status : 500);
            return failed();
          }
        },
      });
    };

  return {
    get: adder('GET'),
    post: adder('POST'),
    put: adder('PUT'),
    patch: adder('PATCH'),
    delete: adder('DELETE'),
  };
}

function read(request: FastifyRequest, body: unknown): HostRequest {
  return {
    params: request.params as Record<string, string>,
    query: lastOfEach(request.query as Record<string, string | string[]>),
    body,
    headers: request.headers,
    stream: request.raw,
    // A device in the network can send any header.
    dashboard: !request.routeOptions.config.network && fromDashboard(request.headers),
    from: request.ip,
  };
}

function lastOfEach(query: Record<string, string | string[]>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(query).map(([name, value]) => [name, Array.isArray(value) ? (value.at(-1) ?? '') : value]),
  );
}

async function readJson(request: FastifyRequest, maxBytes: number): Promise<unknown> {
  const bytes = await readAll(request.raw, maxBytes);
  if (!bytes) throw new BadRequest(413);
  const text = bytes.toString('utf8').trim();
  if (!text) return undefined;
  try {
    // Any letter of the name may be written as a number.
    return /__proto__|\\u00/i.test(text) ? JSON.parse(text, withoutPrototype) : JSON.parse(text);
  } catch {
    throw new BadRequest(400);
  }
}

/** A key of this name turns into the prototype of records that are copied from it. */
function withoutPrototype(key: string, value: unknown): unknown {
  if (key === '__proto__') throw new Error('No record has such a key');
  return value;
}

function send(reply: FastifyReply, answer: unknown): unknown {
  reply.header('x-content-type-options', 'nosniff');
  if (answer instanceof RawAnswer) {
    return reply
      .code(answer.status)
      .headers(answer.headers)
      .send(answer.body ?? undefined);
  }
  if (answer instanceof FileAnswer) return reply.headers(answer.headers).sendFile(answer.file, answer.folder);
  reply.header('cache-control', 'no-store').type('application/json; charset=utf-8');
  // Ready text, since the server would send a bare text as it is, without the quotes that make it JSON.
  return reply.send(JSON.stringify(answer ?? { ok: true }));
}
