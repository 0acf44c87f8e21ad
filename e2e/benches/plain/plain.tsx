// A single text built with the same libraries as the app. The app's start is compared with this page's.
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { createRoot } from 'react-dom/client';
import { Text } from 'react-native';

const Stack = createStackNavigator();
const Plain = () => <Text>Kov</Text>;

createRoot(document.getElementById('root') as HTMLElement).render(
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="Plain" component={Plain} />
    </Stack.Navigator>
  </NavigationContainer>,
);
