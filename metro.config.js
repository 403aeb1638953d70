const { createHash } = require('node:crypto');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are written into the transformed modules, so the cache must tell them apart.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex');

// A module runs when something of it is first used, not at the start.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

config.resolver.assetExts.push('woff2');

// Builds that run side by side write here while this one looks for its sources.
const escaped = __dirname.replace(/[^\w]/g, '\\$&');
const outputs = new RegExp(`^${escaped}[\\\\/](dist|\\.cache|test-results|android|ios)([\\\\/]|$)`);
config.resolver.blockList = [config.resolver.blockList ?? [], outputs].flat();

// `npm run dev`: the app and the local platform on one address.
if (process.env.LOCAL_PLATFORM_ORIGIN) {
  config.server.enhanceMiddleware = bundler => {
    const { platformMiddleware } = require('tsx/cjs/api').require('./devserver/server.ts', __filename);
    const platform = platformMiddleware(process.env.LOCAL_PLATFORM_ORIGIN);
    return (request, response, next) => platform(request, response, () => bundler(request, response, next));
  };
}

module.exports = config;
