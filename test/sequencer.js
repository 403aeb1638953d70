const { default: Sequencer } = require('@jest/test-sequencer');

const isPhoneTest = ({ path }) => path.includes('.phone.test.');

/**
 * Runs the tests for phones first, because they take longest. Jest would do so by itself, but a new machine doesn't
 * know yet how long each file takes.
 */
module.exports = class extends Sequencer {
  sort(tests) {
    return super.sort(tests).sort((a, b) => isPhoneTest(b) - isPhoneTest(a));
  }
};
