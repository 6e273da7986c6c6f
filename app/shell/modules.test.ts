/*
 * Loads every listed module file and checks that each registers its own name, and that no further
 * names get registered.
 */
import { app } from '@/framework/app';
import './modules';

test('each file registers the module under whose name it stands', () => {
  const misnamed = [...app.moduleFiles].filter(([name, load]) => {
    load();
    return !app.initialStates.has(name);
  });
  expect(misnamed).toEqual([]);
  expect([...app.initialStates.keys()].sort()).toEqual([...app.moduleFiles.keys()].sort());
});
