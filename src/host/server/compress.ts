import { pipeline, Readable } from 'node:stream';
import { createGzip, gzipSync } from 'node:zlib';
import type { FastifyInstance, FastifyRequest } from 'fastify';

const compressible = /^(text\/|image\/svg|application\/(json|javascript|manifest\+json))/;
/** A packet holds about as much; shorter answers gain nothing. */
const shortest = 1200;

/** Sends texts compressed to those who are reached over a network; inside this computer it would only cost time. */
export function compressFor(server: FastifyInstance, isFar: (request: FastifyRequest) => boolean): void {
  server.addHook('onSend', async (request, reply, payload) => {
    const isText = compressible.test(String(reply.getHeader('content-type') ?? ''));
    const takesIt = /\bgzip\b/.test(String(request.headers['accept-encoding'] ?? ''));
    if (!isText || !takesIt || reply.statusCode !== 200 || !isFar(request)) return payload;
    if (typeof payload === 'string' && payload.length < shortest) return payload;
    if (typeof payload !== 'string' && !(payload instanceof Readable)) return payload;
    reply.header('content-encoding', 'gzip').header('vary', 'accept-encoding');
    reply.removeHeader('content-length').removeHeader('accept-ranges');
    // What breaks off on the disk must break off for the phone too.
    return typeof payload === 'string' ? gzipSync(payload) : pipeline(payload, createGzip(), () => {});
  });
}
