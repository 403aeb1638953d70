const { createHash } = require('node:crypto');
const { readdirSync } = require('node:fs');
const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The bundler writes the settings into its cached modules, so other settings need another cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex');

// By default a module runs when one of its exports is first used. The files listed here run their imports at once
// instead, so a screen that was loaded ahead is ready. The index files of screens aren't listed: they run only the
// screens that are asked for.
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

// Don't watch these folders: other builds may write there while this one looks for its sources.
const escaped = __dirname.replace(/[^\w]/g, '\\$&');
const outputs = new RegExp(`^${escaped}[\\\\/](dist|\\.cache|test-results|android|ios)([\\\\/]|$)`);
config.resolver.blockList = [config.resolver.blockList ?? [], outputs].flat();

// With `npm run dev`, one address serves the app and the local platform.
if (process.env.LOCAL_PLATFORM_ORIGIN) {
  config.server.enhanceMiddleware = bundler => {
    const { platformMiddleware } = require('tsx/cjs/api').require('./devserver/server.ts', __filename);
    const platform = platformMiddleware(process.env.LOCAL_PLATFORM_ORIGIN);
    return (request, response, next) => platform(request, response, () => bundler(request, response, next));
  };
}

module.exports = config;
