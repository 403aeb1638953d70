/*
 * Builds the lint rules, most of all those that keep the app's layers and features apart. The
 * tables `layers` and `features` give the order, and small functions turn it into patterns of
 * forbidden imports for each folder. When several entries set the same rule for a file, the last
 * one replaces the options of the others. Each entry therefore carries its full list of patterns,
 * and the order of the entries matters.
 */
import js from '@eslint/js';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

/** The layers, from top to bottom. A folder may import only from the rows below its own. */
const layers = [['app'], ['features'], ['kit'], ['services'], ['platform', 'i18n'], ['device'], ['config']];
const topFolders = layers.flat();

/**
 * The features in their order. A feature's state may import only the state of earlier features, and its components only
 * their components.
 */
const features = [
  'account',
  'dashboard',
  'lines',
  'loyalty',
  'payments',
  'plans',
  'topup',
  'ordering',
  'activation',
  'help',
];

/**
 * For `platform` this gives `app`, `features`, `kit` and `services`. Its neighbour `i18n` is in
 * the same row and so isn't included: the two may import each other. For `app` the result is
 * empty.
 */
const foldersAbove = folder =>
  layers
    .slice(
      0,
      layers.findIndex(layer => layer.includes(folder)),
    )
    .flat();

const upwards = folder =>
  foldersAbove(folder).map(above => ({
    regex: `^@/${above}(/|$)`,
    message: `${folder} is a lower layer than ${above}, so it may import nothing from there, not even a type.`,
  }));

/**
 * Catches paths such as `../../kit/Button` and `../lines/state`. A feature's own `../state`
 * passes, since no feature's name stands before it.
 */
const withoutAlias = {
  regex: `^(\\.\\./)+((${topFolders.join('|')})(/|$)|(${features.join('|')})/(state|components|screens)(/|$))`,
  message: 'Between the top folders, and between features, import through the alias "@/".',
};
/**
 * The `$` inside the lookahead lets only the index through: `@/features/lines/state` passes,
 * `@/features/lines/state/slice` doesn't.
 */
const featureInternals = {
  regex: '^@/features/[^/]+/(?!(state|components)$)',
  message: 'Reach another feature through the index of its state or its components; your own by a relative path.',
};
const before = feature => features.slice(0, features.indexOf(feature)).join('|');
/**
 * Refuses everything under `@/features/` except the state index of an earlier feature. The state
 * of `lines` may thus import `@/features/account/state`, but no feature's components. The state of
 * `account`, which is first, may import from no feature this way.
 */
const laterState = feature => ({
  regex: `^@/features/(?!(${before(feature)})/state$)`,
  message: `The state of ${feature} may import only that of earlier features. docs/architecture.md shows how a later feature can hand in what an earlier one needs.`,
});
/**
 * Looks only at paths that end in `/components`, so components may still import the state of a
 * later feature.
 */
const laterComponents = feature => ({
  regex: `^@/features/(?!(${before(feature)})/)[^/]+/components$`,
  message: `The components of ${feature} may import only those of earlier features.`,
});
const reactNativePlatform = {
  regex: '^react-native$',
  importNames: ['Platform'],
  message: 'Ask "@/config/platform" where the app runs.',
};
const reduxSelector = {
  regex: '^@reduxjs/toolkit$',
  importNames: ['createSelector'],
  message: 'Import it from "@/services/store": that version does less work at each action.',
};
const allIcons = { regex: '^lucide-react-native$', allowTypeImports: true, message: 'Import each icon by itself.' };
const localPlatform = { regex: '(^|/)devserver(/|$)', message: 'Only tests may start the local platform.' };
const appCode = { regex: '^@/|(^|/)src/', message: 'The local platform shares no code with the app.' };
/**
 * Matches only a dynamic `import()` with a literal path; ordinary imports pass. The dot after `@`
 * matches the slash.
 */
const ownScreenScript = {
  selector: 'ImportExpression[source.value=/^@.(features|kit)/]',
  message: 'Screens are one script: name the feature in src/app/navigation/screens.ts, and import that file.',
};

/**
 * Refuses `Date.now()` and `new Date()`. A date made from a given value, as in `new Date(time)`,
 * passes.
 */
const phoneClock = {
  selector:
    ':matches(CallExpression[callee.object.name="Date"][callee.property.name="now"], NewExpression[callee.name="Date"][arguments.length=0])',
  message: "Records and orders go by the platform's clock: take `platformNow()`.",
};

const restrict = patterns => ({ '@typescript-eslint/no-restricted-imports': ['error', { patterns }] });

const importRules = topFolders.flatMap(folder => {
  // `config` is exempt from the last pattern because `@/config/platform`, which others must ask,
  // belongs to it.
  const always = [allIcons, reduxSelector, withoutAlias, ...(folder === 'config' ? [] : [reactNativePlatform])];
  const inCode = [...always, ...upwards(folder), localPlatform];
  // The entries for `state` and `components` come after the general one and replace its patterns,
  // so they repeat `inCode`. State leaves out `featureInternals`, because `laterState` is already
  // stricter.
  const ofFeatures = [
    { files: ['src/features/**'], rules: restrict([...inCode, featureInternals]) },
    ...features.flatMap(feature => [
      { files: [`src/features/${feature}/state/**`], rules: restrict([...inCode, laterState(feature)]) },
      {
        files: [`src/features/${feature}/components/**`],
        rules: restrict([...inCode, featureInternals, laterComponents(feature)]),
      },
    ]),
  ];
  // The entry for tests must stay last. It leaves only `always` in force, so tests may import from
  // higher layers and start the local platform.
  return [
    ...(folder === 'features' ? ofFeatures : [{ files: [`src/${folder}/**`], rules: restrict(inCode) }]),
    { files: [`src/${folder}/**/*.test.{ts,tsx}`], rules: restrict(always) },
  ];
});

/**
 * Entries that narrow a rule must follow the broader ones. The one for
 * `src/platform/{api,facade,library}` names `ownScreenScript` again, because its
 * `no-restricted-syntax` replaces that of the entry before it.
 */
export default tseslint.config(
  { ignores: ['**/dist/', 'android/', 'ios/', '**/.expo/', '.cache/', 'test-results/'] },
  js.configs.recommended,
  { files: ['**/*.{js,mjs}'], rules: { 'no-undef': 'off' } },
  {
    files: ['**/*.{ts,tsx}'],
    extends: [tseslint.configs.recommended],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: import.meta.dirname } },
    rules: {
      eqeqeq: ['error', 'smart'],
      'max-params': ['error', 5],
      'require-yield': 'off',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      // A lower layer declares an empty interface, and the higher layer that knows the members adds them.
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'always' }],
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-non-null-assertion': 'error',
      '@typescript-eslint/no-require-imports': ['error', { allow: ['\\.(png|jpe?g|gif|woff2)$'] }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
    },
  },
  {
    // Only with a `require` can the bundler leave the camera's stand-in out of the web build.
    files: ['src/device/phone/camera/Camera.tsx'],
    rules: { '@typescript-eslint/no-require-imports': ['error', { allow: ['/standIns/PreviewCamera$'] }] },
  },
  {
    // Some operations call each other through `this`, so that a higher layer can replace them. A method passed on by
    // itself would lose `this`.
    files: ['src/platform/**/*.ts'],
    rules: { '@typescript-eslint/unbound-method': 'error' },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    plugins: { 'react-hooks': reactHooks },
    rules: { 'react-hooks/rules-of-hooks': 'error', 'react-hooks/exhaustive-deps': 'error' },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    rules: { 'no-restricted-syntax': ['error', ownScreenScript] },
  },
  {
    files: ['src/platform/{api,facade,library}/**/*.ts'],
    ignores: ['**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', ownScreenScript, phoneClock] },
  },
  ...importRules,
  { files: ['devserver/**'], rules: restrict([appCode]) },
);
