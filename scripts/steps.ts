import { spawn } from 'node:child_process';

export interface Step {
  name: string;
  command: readonly [string, ...string[]];
  minutes: number;
}

/** Runs a command to its end, or ends it when its time is up. */
function runCommand({ command, minutes }: Step): Promise<number> {
  const [program, ...args] = command;
  return new Promise((resolve) => {
    const child = spawn(program, args, { stdio: ['ignore', 'inherit', 'inherit'], detached: true });
    const stopAll = () => {
      if (child.pid !== undefined) {
        process.kill(-child.pid, 'SIGKILL');
      }
    };
    process.on('exit', stopAll);
    const timer = setTimeout(() => {
      console.error(`Stopped after ${minutes} minutes.`);
      stopAll();
    }, minutes * 60_000);
    const end = (code: number) => {
      clearTimeout(timer);
      process.off('exit', stopAll);
      resolve(code);
    };
    child.on('error', (error) => {
      console.error(error.message);
      end(1);
    });
    child.on('close', (code) => end(code ?? 1));
  });
}

async function runStep(step: Step): Promise<void> {
  const start = Date.now();
  console.log(`\n── ${step.name}`);
  const code = await runCommand(step);
  if (code !== 0) {
    console.error(`\n${step.name} failed.`);
    process.exit(code);
  }
  console.log(`── ${step.name}: ${((Date.now() - start) / 1000).toFixed(1)} s`);
}

/** Runs the steps in order, those of an inner list side by side, and ends the process at the first that fails. */
export async function runSteps(steps: readonly (Step | readonly Step[])[]): Promise<void> {
  // A command runs in a group of its own, which the terminal's signals don't reach.
  process.on('SIGINT', () => process.exit(1)).on('SIGTERM', () => process.exit(1));
  for (const step of steps) {
    await Promise.all([step].flat().map(runStep));
  }
}
