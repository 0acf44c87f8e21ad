// Replaces React Native in the process that runs the bank. The bank's answers import operations, and some of those import modules
// that ask for the platform.
export const Platform = { OS: 'web' };
export const NativeModules = {};
