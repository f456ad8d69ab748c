import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { button, expect, signInToPortal, test } from '../phone';
import { expectResponse, press } from './steps';

const code = '2000000020013';
/** The code's EAN-13 bars. */
const bars = '10100011010001101010011101001110001101010011101010111001011011001110010111001011001101000010101';
const video = resolve('test-results/bar-code.y4m');

// Chromium plays this one grey-scale frame as its camera.
test.beforeAll(() => {
  const [width, height] = [640, 480];
  const row = Buffer.from(Array.from({ length: width }, (_, x) => (bars[Math.floor(x / 4) - 32] === '1' ? 16 : 235)));
  const header = Buffer.from(`YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420jpeg\nFRAME\n`);
  const frame = [Buffer.alloc(width * height, row), Buffer.alloc((width * height) / 2, 128)];
  mkdirSync(dirname(video), { recursive: true });
  writeFileSync(video, Buffer.concat([header, ...frame]));
});

test.use({
  app: 'single',
  permissions: ['camera'],
  launchOptions: {
    executablePath: process.env.CHROMIUM,
    args: ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${video}`],
  },
});

test('the camera reads a code for the page and closes', async ({ phone, page }) => {
  await phone.start();
  await signInToPortal(page);
  await press(page, 'Scan a bar code');
  await expectResponse(page, { elementtype: 'barcode', field: 'code', value: code, doc_type: 'barcode' });
  await expect(button(page, 'Enter Barcode')).toHaveCount(0);
});
