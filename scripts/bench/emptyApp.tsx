/*
 * Mounts a nearly empty app, one line of text inside a stack navigator, in the page's element with
 * the id root. It has the navigation libraries but none of the app's own code.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { AppRegistry, Text } from 'react-native';

const Stack = createStackNavigator();

const FirstPage = () => <Text testID="first_page">First page</Text>;

const EmptyApp = () => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="FirstPage" component={FirstPage} />
    </Stack.Navigator>
  </NavigationContainer>
);

AppRegistry.registerComponent('empty', () => EmptyApp);
AppRegistry.runApplication('empty', { rootTag: document.getElementById('root') });
