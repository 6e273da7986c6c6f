import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { families } from './index';

const API = join(__dirname, '../../app/service/api');

/** The app and the backend needn't give a path's parameters the same names. */
const withoutNames = (route: string): string => route.replaceAll(/:\w+/g, ':');

const routes = families.flatMap((family) => Object.keys(family)).map(withoutNames);

const calls = readdirSync(API)
  .filter((file) => file.endsWith('WebService.ts'))
  .flatMap((file) => readFileSync(join(API, file), 'utf8').split('NetworkService.ajax').slice(1));

test('every endpoint that the app can call has a route', () => {
  const endpoints = calls.map((call) => call.replace(/^\(\s*'(\w+)',\s*'([^']+)'.*/s, '$1 $2'));
  expect(endpoints).toContain('GET /version');
  expect(endpoints.filter((endpoint) => !routes.includes(withoutNames(endpoint)))).toEqual([]);
});

test('no route hides one of another family', () => {
  expect(routes.filter((route, index) => routes.indexOf(route) !== index)).toEqual([]);
});
