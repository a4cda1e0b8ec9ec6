const { testEnvironment } = require('jest-expo/android/jest-preset');
const PhoneEnvironment = require(testEnvironment);

/**
 * What the app has put off for later, such as sending its log, ends with the tests of a file. Else the
 * process would wait for it, until Jest ends that by force and speaks of a leak.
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
