/** Jest can't run `import()`, so there it becomes a `require` that answers with a promise. */
const importAsRequire = ({ template }) => ({
  visitor: {
    Import({ parentPath: call }) {
      call.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${call.node.arguments[0]}))`);
    },
  },
});

module.exports = api => ({
  presets: ['babel-preset-expo'],
  ...(api.env('test') && {
    overrides: [{ test: ['./src', './devserver'], plugins: [importAsRequire] }],
  }),
});
