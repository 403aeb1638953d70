const path = require('node:path');

const expoResolver = require(require('jest-expo/jest-preset').resolver);

const folders = ['device', 'config'].map(name => path.join(__dirname, '..', 'src', name) + path.sep);

/**
 * Resolves each device module to its browser form, which records its calls and needs no vendor's package. A test of the
 * phone form imports it by its full name, with ".native".
 */
module.exports = (request, options) => {
  const file = expoResolver(request, options);
  const isPhoneForm = folders.some(folder => file.startsWith(folder)) && /\.native\.tsx?$/.test(file);
  return isPhoneForm && !request.includes('.native')
    ? expoResolver(file.replace(/\.native\.tsx?$/, ''), { ...options, extensions: ['.ts', '.tsx'] })
    : file;
};
