const { createHash } = require('node:crypto');
const { readdirSync } = require('node:fs');
const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are written into the transformed modules, so the cache must tell them apart.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex');

// A module runs when something of it is first used, not at the start. Only these run what they import at once, and so
// are ready when their screen has been loaded ahead. A list of screens still runs only those that are asked for.
const eagerNames = /^(kit\/|services\/format\/|features\/(dashboard|\w+\/(components|screens\/(?!index\.ts$))))/;
const sources = path.join(__dirname, 'src');
const eagerFiles = readdirSync(sources, { recursive: true })
  .filter(file => eagerNames.test(file.replaceAll(path.sep, '/')))
  .map(file => path.join(sources, file));
const inlineRequires = { blockList: Object.fromEntries(eagerFiles.map(file => [file, true])) };
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires } };
};

config.resolver.assetExts.push('woff2', 'wasm');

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
