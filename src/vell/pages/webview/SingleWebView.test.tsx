import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react-native'
import { DeviceEventEmitter, Keyboard, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import type { WebViewProps } from '@/phone/webView'
import SingleWebView from './SingleWebView'

const mockShown = jest.fn<null, [WebViewProps]>(() => null)
jest.mock('@/phone/webView', () => ({ WebView: (props: WebViewProps) => mockShown(props) }))
jest.mock('@/phone/platform', () => ({
  ...jest.requireActual<object>('@/phone/platform'),
  isIOS: false,
  isAndroid: true,
}))

const { Navigator, Screen } = createNativeStackNavigator()

test('a page that opens over an open keyboard keeps clear of the bar that the keyboard hides', async () => {
  const { measureInWindow } = View.prototype as View
  jest.mocked(measureInWindow).mockImplementation((answer) => answer(0, 0, 375, 812))
  Keyboard.isVisible() // from now on it listens
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500 } }))
  render(
    <SafeAreaInsetsContext value={{ top: 40, left: 0, right: 0, bottom: 34 }}>
      <NavigationContainer>
        <Navigator>
          <Screen name="/a">{() => <SingleWebView uri="/a" />}</Screen>
        </Navigator>
      </NavigationContainer>
    </SafeAreaInsetsContext>,
  )
  await act(async () => undefined)
  expect(mockShown.mock.lastCall?.[0].scriptBeforeLoad).toContain('["safeAreaInsetsBottom","34"]')
})
