// The theme imports its pictures, which only a bundler can read. Import this first to load the app's code in Node.
for (const ending of ['.png', '.jpg']) require.extensions[ending] = () => undefined;
