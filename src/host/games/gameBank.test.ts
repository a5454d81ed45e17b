/*
 * Checks that a stake outlives the end of the host only while its bet is open: an open one goes
 * back to its viewer, one that was paid out does not. Each test opens a host and a bank twice on
 * the same folder, and the second start shows what the rows left on disk lead to.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type { Bank } from '@/core/model/games/stepPurse';
import type { HostContext } from '../contract';
import { startTestHost } from '../testing/testHost';
import viewers from '../viewers/domain';
import { openGameBank } from './gameBank';

test('bets that were open at the end are back when the program answers again', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-bank-'));
  const noa = { id: 'noa', name: 'Noa', avatar: '' };
  // In the order in which the program starts them.
  const start = async () => {
    let bank: Bank | undefined;
    // Named before `viewers`, so the bank opens while there are no accounts yet and has to wait
    // for them before it can return stakes.
    const games = (context: HostContext) => {
      bank = openGameBank(context);
    };
    const { context, stop } = await startTestHost({ games, viewers }, { folder });
    return { bank: bank!, accounts: context.services.find('viewers')!, stop };
  };
  const first = await start();
  first.accounts.addPoints(noa, 100);
  const stakes = new Map([['noa', { viewer: noa, points: 5 }]]);
  first.bank.settle('wheel', { accounts: [{ viewer: noa, points: -5 }], stakes });
  await first.stop();
  const second = await start();
  expect(second.accounts.find('noa')?.points).toBe(100);
  await second.stop();
  rmSync(folder, { recursive: true });
});

test('a bet that was paid out while the disk refused to write is not given back at the next start', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-bank-'));
  const noa = { id: 'noa', name: 'Noa', avatar: '' };
  const start = async () => {
    const host = await startTestHost({ viewers }, { folder });
    const bank = openGameBank(host.context);
    host.clock.pass(1000);
    return { ...host, bank };
  };
  let { context, clock, bank, stop } = await start();
  context.services.find('viewers')!.addPoints(noa, 100);
  const bet = { viewer: noa, points: 5 };
  bank.settle('wheel', { accounts: [{ viewer: noa, points: -5 }], stakes: new Map([['noa', bet]]) });
  const { sql } = context.store;
  // Throwing after `settle` undoes what the transaction has written, while the bank's own map no
  // longer holds the stake.
  const payOut = () =>
    sql.transaction(() => {
      bank.settle('wheel', { accounts: [{ viewer: noa, points: 10 }], stakes: new Map([['noa', null]]) });
      sql.run("DELETE FROM viewers WHERE id = 'nobody'");
      throw new Error('The disk is full');
    });
  expect(payOut).toThrow('full');
  clock.pass(10_000);
  await stop();

  ({ context, clock, bank, stop } = await start());
  // 100 - 5 + 10 = 105. A stake row left behind would make it 110, and a lost payout 100.
  expect(bank.balance(noa)).toBe(105);
  await stop();
  rmSync(folder, { recursive: true });
});
