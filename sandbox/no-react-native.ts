// Stands for React Native where the bank's answers run: they import operations, and these come with
// modules that mention a platform.
export const Platform = { OS: 'web' };
export const NativeModules = {};
