/** The platform's own, published so that screens take everything from the kit. */
export { ImageBackground, ScrollView, View } from 'react-native';
