const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

/**
 * A test waits long for what should be there, since an empty cache and a busy machine are slow. A broken feature would
 * so keep its file busy for minutes: after the first failure the file's other tests are skipped.
 */
module.exports = class StopAtFirstFailure extends ReactNativeEnvironment {
  hasFailed = false;

  handleTestEvent({ name, test }) {
    if (name === 'test_fn_failure' || name === 'hook_failure') this.hasFailed = true;
    if (name === 'test_start' && this.hasFailed) test.mode = 'skip';
  }
};
