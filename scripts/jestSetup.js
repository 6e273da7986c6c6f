// What these packages say of their own insides; nothing that the app could do better.
const knownWarnings = [
  'InteractionManager has been deprecated',
  'Non-serializable values were found in the navigation state',
  'inside a test was not wrapped in act(',
  'environment is not configured to support act(',
];

for (const level of ['warn', 'error']) {
  const print = console[level];
  console[level] = (message, ...details) => {
    const text = [message, ...details].join(' ');
    if (!knownWarnings.some((known) => text.includes(known))) {
      print(message, ...details);
    }
  };
}

// The app and the local backend share this clock. It starts at the time that jest.config.js sets, and runs on.
const realNow = Date.now;
const shift = globalThis.TEST_TIME - realNow();
Date.now = () => realNow() + shift;
globalThis.Date = new Proxy(Date, {
  construct: (RealDate, args, target) =>
    Reflect.construct(RealDate, args.length > 0 ? args : [RealDate.now()], target),
});

// The phones' engine makes a new collator for each of these comparisons; a sort of 245 names takes it a second.
const { localeCompare } = String.prototype;
Object.defineProperty(String.prototype, 'localeCompare', {
  value(other, locales) {
    if (locales) throw new Error('Compare texts of a language with one Intl.Collator for the whole sort.');
    return localeCompare.call(this, other);
  },
});
