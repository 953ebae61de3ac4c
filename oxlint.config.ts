import { defineConfig, type OxlintOverride } from 'oxlint';

/** The folders of src/, from the top layer to the lowest. Each imports only from itself and from those below it. */
const ROOMS = [
  'App',
  'navigation',
  'screens',
  'startup',
  'components',
  'hooks',
  'push',
  'store',
  'api',
  'analytics',
  'config',
  'design-system',
  'platform',
  'utils',
];

type Pattern = { group?: string[]; regex?: string; message: string };

const refuse = (...patterns: Pattern[]): OxlintOverride['rules'] => ({
  'no-restricted-imports': ['error', { patterns: patterns as never }],
});

const above = (room: string) => ROOMS.slice(0, ROOMS.indexOf(room));

const importsFrom = (rooms: string[]): Pattern[] => [
  {
    group: [...rooms.flatMap((room) => [`@/${room}`, `@/${room}/**`]), '!@/navigation/routes'],
    message: 'Imports go down the house, never up.',
  },
  { regex: `^(\\.\\./)+(${rooms.join('|')})/`, message: 'Imports go down the house, never up.' },
];

/** How deeply a feature may nest its folders. The rule below needs this number. */
const DEEPEST = 12;

/** Imports inside a feature are relative. So an import that leaves the feature leads to another feature. */
const inFeature = (depth: number): OxlintOverride => ({
  files: [`src/screens/*/${'*/'.repeat(depth)}*`],
  rules: refuse(
    ...importsFrom(above('screens')),
    { group: ['@/screens/**'], message: 'Open the other feature by its route, or move the piece to components/.' },
    { regex: `^${'(\\.\\./)'.repeat(depth + 1)}`, message: 'A feature never imports another.' },
  ),
});

/** The linter goes by types to find a forgotten `await`. These rules do so, too, but find only what does no harm. */
const HARMLESS = [
  'await-thenable',
  'consistent-return',
  'no-base-to-string',
  'no-meaningless-void-operator',
  'no-misused-spread',
  'no-redundant-type-constituents',
  'no-unnecessary-boolean-literal-compare',
  'no-unnecessary-type-assertion',
  'no-unnecessary-type-conversion',
  'no-unnecessary-type-parameters',
  'no-unsafe-class-instance-assignment',
  'no-unsafe-enum-comparison',
  'no-unsafe-type-assertion',
  'no-useless-default-assignment',
  'require-array-sort-compare',
  'restrict-template-expressions',
  'unbound-method',
];

export default defineConfig({
  options: { typeAware: true },
  jsPlugins: ['./scripts/lintRules.ts'],
  plugins: ['typescript', 'unicorn', 'oxc', 'react', 'import'],
  categories: { correctness: 'error', suspicious: 'error', perf: 'error' },
  ignorePatterns: ['dist', 'node_modules', 'public'],
  rules: {
    ...Object.fromEntries(HARMLESS.map((rule) => [`typescript/${rule}`, 'off'])),
    'typescript/return-await': ['error', 'error-handling-correctness-only'],
    'import/no-cycle': 'error',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'tarvio/no-default-time': 'error',
    'no-console': 'error',
    'no-restricted-properties': [
      'error',
      { property: 'invalidateQueries', message: 'It joins a first request that is under way: use renew().' },
      { property: 'watch', message: 'The React Compiler keeps its first answer: use useWatch().' },
      { property: 'toSorted', message: 'The phones’ engine has none: sort a copy.' },
    ],
    'react/forbid-component-props': [
      'error',
      {
        forbid: [
          {
            propName: 'aria-label',
            disallowedFor: ['Switch', 'ActivityIndicator', 'SvgUri'],
            message: 'Phones don’t read it out here: use accessibilityLabel.',
          },
        ],
      },
    ],
    'react/forbid-elements': [
      'error',
      {
        forbid: [
          ...['TextInput', 'textarea', 'select'].map((element) => ({
            element,
            message: 'Use MaskedTextInput: it keeps the letters large enough for Safari.',
          })),
          { element: 'Image', message: 'Use Picture: it comes although the connection was lost.' },
        ],
      },
    ],
    'no-unused-vars': ['error', { ignoreRestSiblings: true }],
    'react/no-unstable-nested-components': ['error', { allowAsProps: true }],
    'react/react-in-jsx-scope': 'off',
    'react/no-array-index-key': 'off',
    'import/no-unassigned-import': 'off',
    'unicorn/consistent-function-scoping': 'off',
    'unicorn/no-array-reverse': 'off',
    'unicorn/no-array-sort': 'off',
    'unicorn/prefer-set-has': 'off',
  },
  overrides: [
    ...ROOMS.slice(1).map((room) => ({ files: [`src/${room}/**`], rules: refuse(...importsFrom(above(room))) })),
    ...Array.from({ length: DEEPEST }, (_, depth) => inFeature(depth)),
    {
      files: ['src/components/forms/MaskedTextInput.tsx', 'src/design-system/Picture.tsx'],
      rules: { 'react/forbid-elements': 'off' },
    },
    { files: ['src/api/queryClient.ts'], rules: { 'no-restricted-properties': 'off' } },
    {
      files: ['e2e/**'],
      rules: {
        'no-restricted-properties': [
          'error',
          {
            property: 'waitForTimeout',
            message: 'It races the machine: use expect(), or letPass() for the app’s own time.',
          },
        ],
      },
    },
    {
      files: [
        'src/platform/crashReporter.ts',
        'scripts/**',
        'bench/**',
        'phones/walk.ts',
        'backend/server.ts',
        'test/setup.ts',
      ],
      rules: { 'no-console': 'off' },
    },
  ],
});
