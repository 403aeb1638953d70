const { default: Sequencer } = require('@jest/test-sequencer');

const isPhoneTest = ({ path }) => path.includes('.phone.test.');

/** Jest starts with the files that took longest, but doesn't know them on a new machine. Those for phones are the ones. */
module.exports = class extends Sequencer {
  sort(tests) {
    return super.sort(tests).sort((a, b) => isPhoneTest(b) - isPhoneTest(a));
  }
};
