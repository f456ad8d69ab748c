import type { Page, WebSocketRoute } from '@playwright/test';
import { button, expect, heading, type Phone, tab } from '../phone';

export const composer = (page: Page) => page.getByPlaceholder('Type a message...');
export const messages = (page: Page) => page.getByRole('log');
export const message = (page: Page, text: string) => messages(page).getByText(text, { exact: true });
export const row = (page: Page, name: string) => button(page, new RegExp(`^${name}(,|$)`));

export async function send(page: Page, text: string) {
  await composer(page).fill(text);
  await button(page, 'Send').click();
}

/** Waits until the conversation has loaded. */
export async function expectConversation(page: Page, name: string) {
  await expect(heading(page, name)).toBeVisible();
  await expect(messages(page)).not.toBeEmpty();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
}

export async function openConversation(page: Page, name: string) {
  await row(page, name).click();
  await expectConversation(page, name);
}

export async function startInChats(phone: Phone, member = 'manager') {
  await phone.start(member);
  await tab(phone.page, 'Chat').click();
}

/** Expects a short text exactly once, on the given side of the screen. */
export async function expectOnSide(page: Page, text: string, side: 'left' | 'right') {
  await expect(message(page, text)).toHaveCount(1);
  await expect(message(page, text)).toBeInViewport();
  const box = await message(page, text).boundingBox();
  expect(box && (box.x < 80 ? 'left' : 'right'), text).toBe(side);
}

type DatabaseWrite = { r: number; a: string; b: { p: string; d: { text: string } } };

/** Sits between a phone and the realtime database, and collects its writes. Call it before the phone starts. */
export async function tapDatabase(page: Page) {
  const sockets = new Set<WebSocketRoute>();
  const line = {
    writes: [] as DatabaseWrite['b'][],
    /** "deaf": requests arrive, responses don't. "refusing": the rules forbid writing. */
    state: 'up' as 'up' | 'deaf' | 'down' | 'refusing',
    async cut() {
      line.state = 'down';
      await Promise.all([...sockets].map((socket) => socket.close()));
      sockets.clear();
    },
  };
  await page.routeWebSocket(/\.ws/, (socket) => {
    if (line.state === 'down') return socket.close();
    sockets.add(socket);
    const server = socket.connectToServer();
    server.onMessage((frame) => line.state !== 'deaf' && socket.send(frame));
    socket.onMessage((frame) => {
      const request: DatabaseWrite | undefined = JSON.parse(String(frame)).d;
      if (request?.a !== 'p') return server.send(frame);
      line.writes.push(request.b);
      if (line.state !== 'refusing') return server.send(frame);
      socket.send(
        JSON.stringify({ t: 'd', d: { r: request.r, b: { s: 'permission_denied', d: 'Permission denied' } } }),
      );
    });
  });
  return line;
}
