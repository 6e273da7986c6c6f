import { app } from '@/framework/app';

/** For a test file that starts the app: its endless tasks would keep the test run alive. */
export function endTasksAfterTests(): void {
  const run = jest.spyOn(app.taskRunner, 'run');
  afterAll(() => run.mock.results.forEach(({ value: task }) => task.cancel()));
}
