/** @type {import('jest').Config} */
const app = {
  displayName: 'app',
  preset: 'jest-expo/android',
  globalSetup: './testing/server-build.js',
  testEnvironment: './jest.environment.js',
  setupFiles: ['./jest.setup.js', './toolkit/views/jest-setup.ts'],
  setupFilesAfterEnv: ['./jest.after-env.js'],
  testMatch: ['<rootDir>/**/*.test.{ts,tsx}'],
  moduleNameMapper: {
    // Node's forms take files as those of browsers do.
    '^@/platform/form-file$': '<rootDir>/platform/form-file.web.ts',
    '^@/(.*)$': '<rootDir>/$1',
    // The icon package ships .mjs modules, which the preset leaves untransformed; its CommonJS build serves the tests.
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
    // Its other build has a renderer of its own inside, which knows nothing of the phone's.
    '^echarts$': '<rootDir>/node_modules/echarts/index.js',
  },
  transform: { '/(echarts|zrender)/.*\\.js$': '<rootDir>/testing/es-modules.js' },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|react-native-.*|@native-html/.*|native-html|@shopify/.*|@wuba/.*|echarts|zrender|stringify-entities|character-entities.*))',
  ],
};

/** Walks through the running app in a real browser. */
const journeys = {
  displayName: 'journeys',
  globalSetup: './journeys/setup.ts',
  testEnvironment: 'node',
  testMatch: ['<rootDir>/journeys/**/*.journey.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/$1' },
  transform: {
    '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web', isServer: true } }],
  },
};

module.exports = {
  projects: [app, journeys],
  reporters: ['default', '<rootDir>/jest.reporter.js'],
  // The first test of a file also waits for its modules, which takes long on a busy machine.
  testTimeout: 120_000,
  // Workers keep what they have loaded until they are replaced.
  workerIdleMemoryLimit: '1GB',
};
