// Has Babel compile with the React Native preset alone.
module.exports = { presets: ['module:@react-native/babel-preset'] };
