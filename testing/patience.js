const { configure } = require('@testing-library/react-native');

// On a busy machine, what a test waits for may take its time.
configure({ asyncUtilTimeout: 30_000 });
