/** Exported from here so that screens import everything from the kit. */
export { ImageBackground, ScrollView, View } from 'react-native';
