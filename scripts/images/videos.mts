import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { steam, type Steam } from './kitchen/steam';

// Renders the two welcome videos with Debian's blender and ffmpeg. The shots take about an hour; those already in
// build/videos are reused.

const [width, height] = [600, 1300];
const size = `${width}x${height}`;
const folder = join(import.meta.dirname, '../../build/videos');
const screens = join(import.meta.dirname, '../../app/module/welcome/component');

const run = (command: string, options: readonly string[]) =>
  execFileSync(command, options, { cwd: folder, stdio: ['ignore', 'ignore', 'inherit'] });

interface Shot {
  script: string;
  /** The background and the moving objects are rendered separately, each under its own name. */
  ground: string;
  moving: string;
  frames: number;
  cloud: Pick<Steam, 'source' | 'spread' | 'slowness'>;
}

const soup: Shot = {
  script: 'soup.py',
  ground: 'table',
  moving: 'hand',
  frames: 120,
  cloud: { source: [0.42, 0.52], spread: 0.3, slowness: 4 },
};

const pan: Shot = {
  script: 'pan.py',
  ground: 'stove',
  moving: 'toss',
  frames: 60,
  cloud: { source: [0.5, 0.5], spread: 0.36, slowness: 6 },
};

function render({ script }: Shot, part: string, samples: number) {
  const file = join(import.meta.dirname, 'kitchen', script);
  run('blender', ['-b', '--python', file, '--', part, folder, `${width}`, `${height}`, `${samples}`]);
}

function ffmpeg(inputs: string, filter: readonly string[], output: string, file: string) {
  const options = `-y -loglevel error ${inputs}`.split(' ');
  run('ffmpeg', [...options, '-filter_complex', filter.join(';'), ...output.split(' '), file]);
}

/** Lays the moving things and the steam over the ground, and smooths the grain away. */
function renderVideo(shot: Shot): string {
  const { ground, moving, frames, cloud } = shot;
  if (!existsSync(join(folder, `${moving}-${`${frames - 1}`.padStart(4, '0')}.png`)))
    render(shot, moving, 48);
  if (!existsSync(join(folder, `${ground}.png`))) render(shot, ground, 320);

  const vapour = { width: width / 4, height: height / 4, frames, ...cloud };
  writeFileSync(join(folder, `${moving}.gray`), steam(vapour));
  ffmpeg(`-i ${ground}.png`, ['[0]nlmeans=s=1.6:p=5:r=9'], '-frames:v 1', `${ground}-clean.png`);
  ffmpeg(
    `-loop 1 -framerate 24 -i ${ground}-clean.png -framerate 24 -i ${moving}-%04d.png ` +
      `-f rawvideo -pixel_format gray -video_size ${vapour.width}x${vapour.height} -framerate 24 -i ${moving}.gray`,
    [
      '[1]format=gbrap,bilateral=sigmaS=2.4:sigmaR=0.07:planes=7[moving]',
      '[0][moving]overlay=format=gbrp[scene]',
      `[2]scale=${size}:flags=bicubic,lut=y=val*0.5[thickness]`,
      `color=0xFFF6E8:s=${size}:r=24[white]`,
      '[white][thickness]alphamerge[steam]',
      '[scene][steam]overlay=shortest=1,hqdn3d=1.2:1:1.2:1.2,format=yuv444p',
    ],
    `-frames:v ${frames} -c:v libx264 -qp 8`,
    `${ground}.mkv`,
  );
  return `${ground}.mkv`;
}

/** Silent, small, and ready to play before the whole file is there. */
const wrapped = '-an -c:v libx264 -preset veryslow -crf 22 -pix_fmt yuv420p -movflags +faststart';

mkdirSync(folder, { recursive: true });
const [soupVideo, panVideo] = [renderVideo(soup), renderVideo(pan)];
ffmpeg(`-i ${soupVideo}`, [`crop=${width}:720:0:330`], wrapped, join(screens, 'welcome_video.mp4'));
// From the tenth second on, which the welcome screen shows again and again, the pan is tossed in even rounds.
ffmpeg(
  `-i ${soupVideo} -i ${panVideo}`,
  [`[1]loop=3:${pan.frames}:0[tossing]`, '[0][tossing]concat=n=2'],
  wrapped,
  join(screens, 'welcome_video_2.mp4'),
);
