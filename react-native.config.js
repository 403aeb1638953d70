const { existsSync, readdirSync, readFileSync } = require('node:fs');
const path = require('node:path');

const { dependencies } = require('./package.json');

// The generated projects are asked, not the settings: the phone makers' tools read this file without those.
const holds = (system, file) => {
  const project = path.join(__dirname, system);
  return existsSync(project) && readdirSync(project).some(folder => existsSync(path.join(project, folder, file)));
};

const platforms = {
  ...(!holds('ios', 'GoogleService-Info.plist') && { ios: null }),
  ...(!holds('android', 'google-services.json') && { android: null }),
};

// Without its service file the cloud vendor is left out of a native project: its build steps would fail on iOS.
const cloudPackages = Object.keys(dependencies).filter(name => name.startsWith('@react-native-firebase/'));

const appBuild = path.join(__dirname, 'android/app/build.gradle');
const hasPushKey = existsSync(appBuild) && readFileSync(appBuild, 'utf8').includes('BATCH_API_KEY');

module.exports = {
  dependencies: {
    // Its package reads the key as soon as it is created. Without one, that would end the app.
    '@batch.com/react-native-plugin': {
      platforms: { android: hasPushKey ? { packageInstance: 'new RNBatchPackage(this.getApplication())' } : null },
    },
    ...Object.fromEntries(cloudPackages.map(name => [name, { platforms }])),
    '@hmscore/react-native-hms-map': {
      platforms: { ios: null, ...(!holds('android', 'agconnect-services.json') && { android: null }) },
    },
  },
};
