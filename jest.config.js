const moduleNameMapper = { '^@/(.*)$': '<rootDir>/src/$1' };

/** @type {import('jest').Config} */
module.exports = {
  // The first run in a fresh clone compiles what each test loads.
  testTimeout: 60_000,
  // A worker's heap grows with every file. Freeing many large ones at once takes longer than Jest waits for an exit.
  maxWorkers: '50%',
  workerIdleMemoryLimit: '400MB',
  projects: [
    {
      preset: 'jest-expo/android',
      resolver: 'react-native-worklets/jest/resolver.js',
      setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/jest.setup.js'],
      moduleNameMapper,
      testPathIgnorePatterns: ['/node_modules/', '<rootDir>/e2e/', '<rootDir>/demo-server/'],
    },
    // The demo tenant runs on Node and is tested there, with Node's own fetch.
    { displayName: 'Demo', roots: ['<rootDir>/demo-server'], testEnvironment: 'node', moduleNameMapper },
  ],
};
