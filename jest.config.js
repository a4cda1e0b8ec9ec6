const aliases = {
  '^@(app|platform|kyc|device)/(.*)$': '<rootDir>/$1/$2',
};
const ignored = ['/node_modules/', '/dist/'];
// Libraries that ship modules which Babel has to compile.
const compiled =
  '(jest-)?react-native|@react-native(-community)?|@react-native/.*|expo(nent)?|@expo(nent)?/.*|react-navigation|@react-navigation/.*|react-native-svg|lottie-react-native|react-redux';

/** Compiles as for Android. `import()` returns at once, as on phones, where all code is installed. */
const androidOptions = {
  caller: { name: 'metro', bundler: 'jest', platform: 'android' },
  plugins: [require.resolve('./scripts/importAtOnce')],
};

module.exports = {
  // The first test of a file also loads the tested code, which takes long on a busy machine.
  testTimeout: 60_000,
  projects: [
    {
      displayName: 'phone',
      preset: 'jest-expo/android',
      // Replaces the native thread that runs animations on phones.
      resolver: 'react-native-worklets/jest/resolver',
      moduleNameMapper: aliases,
      setupFiles: ['<rootDir>/scripts/jest-setup.ts'],
      testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
      testMatch: ['**/*.test.ts?(x)', '<rootDir>/e2e/phone/*.e2e.ts'],
      testPathIgnorePatterns: [...ignored, '\\.web\\.test\\.tsx?$', '<rootDir>/(backend|scripts)/'],
      transform: { '\\.[jt]sx?$': ['babel-jest', androidOptions] },
      transformIgnorePatterns: [`/node_modules/(?!(.pnpm/)?(${compiled}))`],
    },
    {
      displayName: 'browser',
      preset: 'jest-expo/web',
      moduleNameMapper: aliases,
      testMatch: ['**/*.web.test.ts?(x)'],
      testPathIgnorePatterns: ignored,
      transformIgnorePatterns: [`/node_modules/(?!(.pnpm/)?(${compiled}))`],
    },
    {
      displayName: 'backend',
      testEnvironment: 'node',
      moduleNameMapper: aliases,
      moduleFileExtensions: ['web.ts', 'web.tsx', 'ts', 'tsx', 'js', 'json'],
      testMatch: ['<rootDir>/backend/**/*.test.ts', '<rootDir>/scripts/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web' } }] },
      transformIgnorePatterns: [`/node_modules/(?!(.pnpm/)?(${compiled}))`],
    },
  ],
};
