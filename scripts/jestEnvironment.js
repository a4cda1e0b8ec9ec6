const { testEnvironment } = require('jest-expo/android/jest-preset');
const PhoneEnvironment = require(testEnvironment);

/**
 * Clears the app's timeouts when the tests of a file are over, such as the one that sends its log.
 * Otherwise Jest's process would wait for them, and Jest would report that it had to be killed.
 */
module.exports = class extends PhoneEnvironment {
  timers = [];

  async setup() {
    await super.setup();
    const { setTimeout } = this.global;
    const startTimer = (...args) => {
      const timer = setTimeout(...args);
      this.timers.push(timer);
      return timer;
    };
    this.global.setTimeout = Object.assign(startTimer, setTimeout);
  }

  async teardown() {
    this.timers.forEach(clearTimeout);
    await super.teardown();
  }
};
