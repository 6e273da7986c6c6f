import development from '@/platform/developmentSettings.json';
import { missingSettings } from './settings';

test('a release is told by name what its settings lack', () => {
  const { apiURL: _apiURL, ...rest } = development;

  expect(missingSettings(development)).toEqual([]);
  expect(missingSettings({ ...rest, timeout: '10', branchKey: '' })).toEqual([
    'apiURL',
    'timeout',
    'branchKey',
  ]);
});
