import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { steam } from './kitchen/steam';

/**
 * Films the two welcome videos. Needs Debian's blender and ffmpeg and takes about an hour; shots that lie in
 * build/film are used as they are.
 */

const [width, height] = [600, 1300];
const folder = join(import.meta.dirname, '../../build/film');
const screens = join(import.meta.dirname, '../../app/module/welcome/component');

const run = (command: string, ...options: readonly string[]) =>
  execFileSync(command, options, { stdio: ['ignore', 'ignore', 'inherit'] });

interface Shot {
  script: string;
  /** The still ground and what moves on it: their parts in the script, files and samples for each pixel. */
  ground: string;
  moving: string;
  frames: number;
  steam: Pick<Parameters<typeof steam>[0], 'source' | 'spread' | 'slowness'>;
}

const soup: Shot = {
  script: 'soup.py',
  ground: 'table',
  moving: 'hand',
  frames: 120,
  steam: { source: [0.42, 0.52], spread: 0.3, slowness: 4 },
};

const pan: Shot = {
  script: 'pan.py',
  ground: 'stove',
  moving: 'toss',
  frames: 60,
  steam: { source: [0.5, 0.5], spread: 0.36, slowness: 6 },
};

function film({ script, ground, moving, frames, steam: cloud }: Shot): string {
  const render = (part: string, samples: number) =>
    run(
      'blender',
      '-b',
      '--python',
      join(import.meta.dirname, 'kitchen', script),
      '--',
      part,
      folder,
      `${width}`,
      `${height}`,
      `${samples}`,
    );
  if (!existsSync(join(folder, `${moving}-${String(frames - 1).padStart(4, '0')}.png`))) render(moving, 48);
  if (!existsSync(join(folder, `${ground}.png`))) render(ground, 320);

  const [steamWidth, steamHeight] = [width / 4, height / 4];
  const vapour = join(folder, `${moving}-steam.gray`);
  writeFileSync(vapour, steam({ width: steamWidth, height: steamHeight, frames, ...cloud }));
  const result = join(folder, `${ground}.mkv`);
  run(
    'ffmpeg',
    '-y',
    '-loglevel',
    'error',
    '-loop',
    '1',
    '-framerate',
    '24',
    '-i',
    join(folder, `${ground}.png`),
    '-framerate',
    '24',
    '-i',
    join(folder, `${moving}-%04d.png`),
    '-f',
    'rawvideo',
    '-pixel_format',
    'gray',
    '-video_size',
    `${steamWidth}x${steamHeight}`,
    '-framerate',
    '24',
    '-i',
    vapour,
    '-filter_complex',
    `[0]nlmeans=s=1.6:p=5:r=9[ground];[1]format=rgba[moving];[ground][moving]overlay=format=gbrp[scene];[2]scale=${width}:${height}:flags=bicubic,lut=y=val*0.5[thick];color=0xFFF6E8:s=${width}x${height}:r=24[white];[white][thick]alphamerge[steam];[scene][steam]overlay=shortest=1,hqdn3d=1.5:1.2:3:3,format=yuv444p`,
    '-frames:v',
    `${frames}`,
    '-c:v',
    'libx264',
    '-qp',
    '8',
    result,
  );
  return result;
}

/** Silent, small, and ready to play before the whole file is there. */
const wrap = (file: string, filter: string, ...inputs: readonly string[]) =>
  run(
    'ffmpeg',
    '-y',
    '-loglevel',
    'error',
    ...inputs.flatMap((input) => ['-i', input]),
    '-filter_complex',
    filter,
    '-an',
    '-c:v',
    'libx264',
    '-preset',
    'veryslow',
    '-crf',
    '25',
    '-pix_fmt',
    'yuv420p',
    '-movflags',
    '+faststart',
    join(screens, file),
  );

mkdirSync(folder, { recursive: true });
const [soupFilm, panFilm] = [film(soup), film(pan)];
wrap('welcome_video.mp4', `crop=${width}:720:0:330`, soupFilm);
// From the tenth second on, where the welcome screen starts again and again, the pan is tossed in even rounds.
wrap('welcome_video_2.mp4', `[1]loop=3:${pan.frames}:0[tossing];[0][tossing]concat=n=2`, soupFilm, panFilm);
