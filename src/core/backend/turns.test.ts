import { setTimeout as pause } from 'node:timers/promises';
import { beginPending } from './pending';
import { inOrder, untilSent } from './turns';

test('a wait for what changes a document ends although more follows, and passes over other documents', async () => {
  const end = beginPending({ kind: 'scannedCode', of: 'order 1' });
  beginPending({ kind: 'change', of: 'order 2' });
  const isSent = untilSent('order 1');
  beginPending({ kind: 'scannedCode', of: 'order 1' });
  end();
  await expect(isSent).resolves.toBeUndefined();
});

test('units and quantities of a cart are sent in the order in which they were begun', async () => {
  const sent: string[] = [];
  const endings: Record<string, () => void> = {};
  const begin = (name: string, quantity: 'adds' | 'sets', of = 'cart') =>
    inOrder(of, quantity, () => {
      sent.push(name);
      return new Promise<void>((end) => (endings[name] = end));
    });
  const expectSent = async (...names: string[]) => {
    await pause(5);
    expect(sent.splice(0)).toEqual(names);
  };

  void begin('shirt', 'adds');
  void begin('cap', 'adds');
  void begin('3 shirts', 'sets');
  void begin('no cap', 'sets');
  void begin('belt', 'adds');
  void begin('other order', 'adds', 'order');
  await expectSent('shirt', 'cap', 'other order');
  endings.shirt?.();
  await expectSent();
  endings.cap?.();
  await expectSent('3 shirts', 'no cap');
  endings['3 shirts']?.();
  endings['no cap']?.();
  await expectSent('belt');
});
