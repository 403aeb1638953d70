const { existsSync, readdirSync, readFileSync } = require('node:fs');
const path = require('node:path');

const { dependencies } = require('./package.json');

// Looks into the generated projects, because the phone makers' tools read this file without the app's settings.
const holds = (system, file) => {
  const project = path.join(__dirname, system);
  return existsSync(project) && readdirSync(project).some(folder => existsSync(path.join(project, folder, file)));
};

const platforms = {
  ...(!holds('ios', 'GoogleService-Info.plist') && { ios: null }),
  ...(!holds('android', 'google-services.json') && { android: null }),
};

// Leaves the cloud vendor's packages out of a native project without a service file: there, their build steps would
// fail on iOS.
const cloudPackages = Object.keys(dependencies).filter(name => name.startsWith('@react-native-firebase/'));

const appBuild = path.join(__dirname, 'android/app/build.gradle');
const hasPushKey = existsSync(appBuild) && readFileSync(appBuild, 'utf8').includes('BATCH_API_KEY');

module.exports = {
  dependencies: {
    // The package reads the key as soon as it is created, and would crash the app without one.
    '@batch.com/react-native-plugin': {
      platforms: { android: hasPushKey ? { packageInstance: 'new RNBatchPackage(this.getApplication())' } : null },
    },
    ...Object.fromEntries(cloudPackages.map(name => [name, { platforms }])),
    '@hmscore/react-native-hms-map': {
      platforms: { ios: null, ...(!holds('android', 'agconnect-services.json') && { android: null }) },
    },
  },
};
