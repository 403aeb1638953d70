/** Jest can't run `import()`, so this turns it into a `require` that resolves a promise. */
const importAsRequire = ({ template }) => ({
  visitor: {
    Import({ parentPath: call }) {
      call.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${call.node.arguments[0]}))`);
    },
  },
});

module.exports = api => ({
  // The profile of the phones' JavaScript engine. The bundler sets it by itself, but Jest would rewrite each class and
  // async function without it.
  presets: [['babel-preset-expo', { unstable_transformProfile: 'hermes-stable' }]],
  ...(api.env('test') && {
    overrides: [{ test: ['./src', './devserver'], plugins: [importAsRequire] }],
  }),
});
