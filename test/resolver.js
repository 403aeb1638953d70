const path = require('node:path');

const toolkitResolver = require(require('jest-expo/jest-preset').resolver);

const folders = ['device', 'config'].map(name => path.join(__dirname, '..', 'src', name) + path.sep);

/**
 * Gives tests the browser form of each device module, which records its calls and needs no vendor's package.
 * The test of a phone form imports it by its full name.
 */
module.exports = (request, options) => {
  const file = toolkitResolver(request, options);
  const isPhoneForm = folders.some(folder => file.startsWith(folder)) && /\.native\.tsx?$/.test(file);
  return isPhoneForm && !request.includes('.native')
    ? toolkitResolver(file.replace(/\.native\.tsx?$/, ''), { ...options, extensions: ['.ts', '.tsx'] })
    : file;
};
