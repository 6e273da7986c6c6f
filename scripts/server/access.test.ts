import { isForMetro, isOwnRequest } from './access';

test.each([
  ['a local tool', { host: '127.0.0.1:8080' }, true],
  ['its own page', { origin: 'http://localhost:8080', 'sec-fetch-site': 'same-origin' }, true],
  ['a link on another site', { 'sec-fetch-site': 'cross-site', 'sec-fetch-mode': 'navigate' }, true],
  ['a phone that uses the host of the setting', { host: '192.168.1.20:8080' }, true],
  ['a foreign name that points here', { host: 'localhost.example.com:8080' }, false],
  ["another site's fetch", { origin: 'https://example.com' }, false],
  ["another port's script tag", { 'sec-fetch-site': 'same-site', 'sec-fetch-mode': 'no-cors' }, false],
])('%s', (_who, headers, isServed) => {
  expect(isOwnRequest({ host: 'localhost:8080', ...headers }, '192.168.1.20')).toBe(isServed);
});

test.each([
  ['/index.bundle?platform=web&dev=true', true],
  ['/assets/app/resources/icons/star@2x.png?platform=web', true],
  ['//', false],
  ['/index.bundle?platform=web&bundleEntry=release.json', false],
  ['/build/ios/index.bundle?platform=web', false],
  ['/[metro-project]/build/ios/index.js', false],
  ['/assets/build/ios/index.hbc', false],
  ['/assets/app/../build/ios/index.hbc', false],
  ['/assets/app/%2e%2e/build/ios/index.hbc', false],
  ['/assets/app/star.png?unstable_path=./build/ios/index.hbc', false],
])('Metro is asked for %s: %s', (url, isAsked) => {
  expect(isForMetro(url, ['index.ts'])).toBe(isAsked);
});
