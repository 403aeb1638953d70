// The theme imports pictures, which only a bundler can read. Import this module first to load the app's code in Node.
for (const ending of ['.png', '.jpg']) require.extensions[ending] = () => undefined;
