import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { registerRootComponent } from 'expo'
import { Text, View } from 'react-native'

const Stack = createNativeStackNavigator()

const Empty = () => (
  <View>
    <Text>Empty</Text>
  </View>
)

registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="empty" component={Empty} />
    </Stack.Navigator>
  </NavigationContainer>
))
