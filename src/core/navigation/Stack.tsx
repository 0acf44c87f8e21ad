/*
 * On phones the library's own stack navigator draws and animates the screens, with options worked
 * out for each route from its parameters.
 */
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { Easing } from 'react-native';
import { EDGE, SLIDING_TIME, slides } from './slide-props';

export const Stack = createStackNavigator<Record<string, any>>();

/**
 * Same curve as in `Slide`, and the time that `Layer` gives it, so single screens and whole
 * bundles move alike.
 */
const slide = { animation: 'timing', config: { duration: SLIDING_TIME, easing: Easing.out(Easing.cubic) } } as const;

/** Screens draw their own header and slide in from the right. */
export const screenOptions = ({ route }: { route: { params?: object } }): StackNavigationOptions => ({
  headerShown: false,
  animation: slides(route.params) ? 'slide_from_right' : 'none',
  gestureResponseDistance: EDGE,
  transitionSpec: { open: slide, close: slide },
});
