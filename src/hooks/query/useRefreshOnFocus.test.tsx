import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';

import { useRefreshOnFocus } from './useRefreshOnFocus';

const refresh = jest.fn();
const List = () => {
  useRefreshOnFocus(() => refresh());
  return null;
};
const Detail = () => null;

it('runs when the person comes back, not at first', async () => {
  const Stack = createNativeStackNavigator<{ List: undefined; Detail: undefined }>();
  const navigation = createNavigationContainerRef<{ List: undefined; Detail: undefined }>();

  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="List" component={List} />
        <Stack.Screen name="Detail" component={Detail} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigation.navigate('Detail'));
  expect(refresh).not.toHaveBeenCalled();

  await act(async () => navigation.goBack());
  expect(refresh).toHaveBeenCalledTimes(1);
});
