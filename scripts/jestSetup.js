// What these packages say of their own insides; nothing that the app could do better.
const knownWarnings = [
  'InteractionManager has been deprecated',
  'Non-serializable values were found in the navigation state',
  'inside a test was not wrapped in act(',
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
