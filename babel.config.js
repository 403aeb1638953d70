/** Jest can't run `import()`, so there it becomes a `require` that answers with a promise. */
const importAsRequire = ({ template }) => ({
  visitor: {
    Import({ parentPath: call }) {
      call.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${call.node.arguments[0]}))`);
    },
  },
});

module.exports = api => ({
  // The bundler names the phones' engine by itself. Jest doesn't, and would rewrite each class and async function.
  presets: [['babel-preset-expo', { unstable_transformProfile: 'hermes-stable' }]],
  ...(api.env('test') && {
    overrides: [{ test: ['./src', './devserver'], plugins: [importAsRequire] }],
  }),
});
