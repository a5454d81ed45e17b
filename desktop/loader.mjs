// The application's entry: the compiled host where a release has one beside this file, else its plain script.
import { existsSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

const compiled = join(import.meta.dirname, 'main.jsc');
// Awaited, so that the desktop isn't ready before the application has said where its data lies.
await createRequire(import.meta.url)(existsSync(compiled) ? compiled : './main.cjs');
