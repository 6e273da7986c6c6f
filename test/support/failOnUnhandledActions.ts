// Runs before every test file. It watches the console, since importing the framework here would load it ahead of a test's mocks.
const unhandled: string[] = [];
const printError = console.error;

console.error = (message: unknown, ...details: unknown[]) => {
  if (typeof message === 'string' && message.startsWith('Unhandled action')) {
    unhandled.push(message);
  } else {
    printError(message, ...details);
  }
};

afterEach(() => {
  if (unhandled.length > 0) {
    throw new Error(unhandled.splice(0).join('\n'));
  }
});

export {};
