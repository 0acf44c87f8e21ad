// One text on the libraries that the application stands on: the start that ours is measured by.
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
