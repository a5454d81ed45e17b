/*
 * Gives TypeScript a type for the Vite plugin that `licences.mjs` makes.
 */
import type { Plugin } from 'vite';

export function licences(): Plugin;
