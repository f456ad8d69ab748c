import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';

/** The label in front of the camera. */
export const label = '2000000020013';
/** Its EAN-13 bars. */
const bars = '10100011010001101010011101001110001101010011101010111001011011001110010111001011001101000010101';
const video = resolve('test-results/bar-code.y4m');

/** For `test.use`, after `test.beforeAll(filmLabel)`: Chromium plays one grey-scale frame as its camera. */
export const camera = {
  permissions: ['camera'],
  launchOptions: {
    executablePath: process.env.CHROMIUM,
    args: ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${video}`],
  },
};

export function filmLabel() {
  const [width, height] = [640, 480];
  const row = Buffer.from(Array.from({ length: width }, (_, x) => (bars[Math.floor(x / 4) - 32] === '1' ? 16 : 235)));
  const header = Buffer.from(`YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420jpeg\nFRAME\n`);
  const frame = [Buffer.alloc(width * height, row), Buffer.alloc((width * height) / 2, 128)];
  mkdirSync(dirname(video), { recursive: true });
  // Whole at once: another worker's camera may be reading it.
  const draft = `${video}.${process.pid}`;
  writeFileSync(draft, Buffer.concat([header, ...frame]));
  renameSync(draft, video);
}
