const aliases = {
  '^@(app|platform|kyc|device)/(.*)$': '<rootDir>/$1/$2',
};
const ignored = ['/node_modules/', '/dist/'];
// Libraries that ship untranslated modules.
const translated =
  '(jest-)?react-native|@react-native(-community)?|@react-native/.*|expo(nent)?|@expo(nent)?/.*|react-navigation|@react-navigation/.*|react-native-svg|lottie-react-native|react-redux';

/** The preset's way, and besides `import()` as phones have it. */
const asOnPhones = {
  caller: { name: 'metro', bundler: 'jest', platform: 'android' },
  plugins: [require.resolve('./scripts/importAtOnce')],
};

module.exports = {
  // The first test of a file also loads what it tests, which takes long on a busy machine.
  testTimeout: 20_000,
  projects: [
    {
      displayName: 'phone',
      preset: 'jest-expo/android',
      // Movements run on a thread that only phones have.
      resolver: 'react-native-worklets/jest/resolver',
      moduleNameMapper: aliases,
      setupFiles: ['<rootDir>/scripts/jest-setup.ts'],
      testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
      testMatch: ['**/*.test.ts?(x)', '<rootDir>/e2e/phone/*.e2e.ts'],
      testPathIgnorePatterns: [...ignored, '\\.web\\.test\\.tsx?$', '<rootDir>/(backend|scripts)/'],
      transform: { '\\.[jt]sx?$': ['babel-jest', asOnPhones] },
      transformIgnorePatterns: [`/node_modules/(?!(.pnpm/)?(${translated}))`],
    },
    {
      displayName: 'browser',
      preset: 'jest-expo/web',
      moduleNameMapper: aliases,
      testMatch: ['**/*.web.test.ts?(x)'],
      testPathIgnorePatterns: ignored,
      transformIgnorePatterns: [`/node_modules/(?!(.pnpm/)?(${translated}))`],
    },
    {
      displayName: 'backend',
      testEnvironment: 'node',
      moduleNameMapper: aliases,
      moduleFileExtensions: ['web.ts', 'web.tsx', 'ts', 'tsx', 'js', 'json'],
      testMatch: ['<rootDir>/backend/**/*.test.ts', '<rootDir>/scripts/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web' } }] },
      transformIgnorePatterns: [`/node_modules/(?!(.pnpm/)?(${translated}))`],
    },
  ],
};
