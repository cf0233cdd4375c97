// The navigator and nothing else: what a first screen costs, and one that asks the gateway something.
import { NavigationContainer, type NavigationProp } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { registerRootComponent } from 'expo'
import { useEffect, useState } from 'react'
import { Pressable, Text, View } from 'react-native'

type Screens = { empty: undefined; plain: undefined }

const Stack = createNativeStackNavigator<Screens>()

type Props = { navigation: NavigationProp<Screens> }

const Empty = ({ navigation }: Props) => (
  <View>
    <Text>Empty</Text>
    <Pressable role="button" onPress={() => navigation.navigate('plain')}>
      <Text>Open</Text>
    </Pressable>
  </View>
)

/** The configuration centre takes any question with its digest; this one asks for nothing. */
const question = { configs: [], hash: 'd751713988987e9331980363e24189ce' }

async function ask() {
  const reply = await fetch('/config/v1/app/config/getConfig', {
    method: 'POST',
    body: JSON.stringify(question),
  })
  return (await reply.json()) as { code: number }
}

/** As much to draw as the app's heavy screens have: so a slow machine takes longer here, too, and not only there. */
const rows = Array.from({ length: 300 }, (_, index) => index)

const Row = ({ index }: { index: number }) => (
  <View style={{ flexDirection: 'row', padding: 12 }}>
    <Text style={{ flex: 1 }}>Row</Text>
    <Text>{index}</Text>
  </View>
)

function Plain({ navigation }: Props) {
  const [code, setCode] = useState<number>()
  useEffect(() => void ask().then((reply) => setCode(reply.code)), [])
  return (
    <View>
      <Text>{code === undefined ? 'Asking' : `Reply ${code}`}</Text>
      {code === undefined ? null : rows.map((index) => <Row key={index} index={index} />)}
      <Pressable role="button" onPress={() => navigation.goBack()}>
        <Text>Close</Text>
      </Pressable>
    </View>
  )
}

registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="empty" component={Empty} />
      <Stack.Screen name="plain" component={Plain} />
    </Stack.Navigator>
  </NavigationContainer>
))
