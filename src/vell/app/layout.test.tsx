// Draws every screen with the gateway's records and places its boxes as phones do: browsers give a width to some texts
// that have none there.
import { NavigationContainer } from '@react-navigation/native'
import { act, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Dimensions, Image } from 'react-native'
import { loadLayout, phone as device } from '../../../scripts/tools/layOut'
import { phoneOf, SMS_CODE } from '../../../e2e/app'
import { paramsFor, paramsForShop } from '../../../e2e/records'
import { screensOf, shopScreens } from '../../../e2e/walk/screens'
import { begin } from '../../../gateway/begin'
import { gateway } from '../../../gateway/gateway'
import '@/components/business/fieldTypes/fieldTypes'
import '@/components/business/fieldTypes/formItems'
import { createStack } from '@/kit/stack/createStack'
import { TextSize } from '@/kit/TextSize'
import { provideNavigation } from '@/services/context'
import '@/services/request'
import { sleep } from '@/services/sleep'
import { userStore } from '@/services/stores/userStore'
import { createRoutes } from './createRoutes'
import { container, topNavigation } from './navigation'
import { routeTable } from './routeTable'

// Lists draw as many rows as fit, once they know their size.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  // Every list measures 375 by 812 and every item is 150 high, so about five and a half rows fill
  // a list.
  const size = (height: number) => () => ({ x: 0, y: 0, width: 375, height })
  return {
    ...jest.requireActual<object>('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: size(812),
    measureFirstChildLayout: size(812),
    measureItemLayout: size(150),
  }
})
// The name of a host element takes the native view's place, so a web view is drawn as a box
// without content.
jest.mock('@/phone/webView', () => ({ WebView: 'WebView' }))
// The rest of the module stays real. Only the questions to the phone are answered here, so the
// screens are drawn as for a user who has granted nothing.
jest.mock('@/phone/permissions', () => ({
  ...jest.requireActual<object>('@/phone/permissions'),
  lookUpPermission: async () => 'denied',
  requestPermission: async () => 'denied',
  requestPermissions: async () => ({}),
}))

// Answers through the callback and through the promise, since callers may use either; every
// picture is 750 by 200.
jest.spyOn(Image, 'getSize').mockImplementation(async (_address, tell) => {
  tell?.(750, 200)
  return { width: 750, height: 200 }
})

provideNavigation(topNavigation)
process.env.APP_URL = 'http://127.0.0.1'
let callsUnderWay = 0
// Hands each request to the gateway object and counts it while it runs. The count goes down in
// `finally`, because a failed call that stayed counted would keep settle() waiting for ever.
global.fetch = async (address, init) => {
  callsUnderWay++
  try {
    return await gateway.request(String(address), init)
  } finally {
    callsUnderWay--
  }
}

/** Waits until the screen has drawn all that it has asked for. */
async function settle() {
  // Ends after four rounds of 10 ms in a row without a call under way. A call seen after the third
  // round sets the count back to 0, so four more must follow. Sleeping inside act lets the answers
  // be drawn.
  for (let quiet = 0; quiet < 4; quiet = callsUnderWay ? 0 : quiet + 1) await act(() => sleep(10))
}

const layOut = loadLayout()

/** Some widgets give their texts no width before they have heard of their own. */
async function textsNotDrawn() {
  const place = await layOut
  // Measures up to five times and tells the widgets their sizes in between, at most four times. It
  // stops early once no text is at fault; what is still found when the tries are used up is
  // returned.
  for (let tries = 4; ; tries--) {
    const { texts, tellSizes } = place(screen.toJSON())
    const found = texts.filter(({ text, width, lacksLine }) => text.trim() && (width < 1 || lacksLine))
    if (!found.length || !tries) return found.map(({ text }) => text)
    await act(async () => tellSizes())
  }
}

/** Names and sentences may end in dots, but what buttons and tabs say is short. */
async function textsCutWhenLarge() {
  // Leaves the font scale at 2, so the caller has to set the window back afterwards.
  act(() => Dimensions.set({ window: { ...device, fontScale: 2 } }))
  const { texts } = (await layOut)(screen.toJSON())
  // A missing line is a fault at any length, a cut only in texts of up to 8 characters: 立即入驻 with
  // its 4 may not be cut, a long name may.
  const found = texts.filter(({ text, isCut, lacksLine }) => lacksLine || (isCut && text.length <= 8))
  return found.map(({ text }) => text)
}

const Stack = createStack()
/**
 * An empty screen beneath the one under test, which thus has something to go back to.
 */
const Start = () => null
const components = new Map(
  createRoutes(routeTable).map(({ name, component }) => [name, component as ComponentType]),
)

test.each([
  ['manager', screensOf.manager, () => paramsFor('manager')],
  ['excavator', screensOf.excavator, () => paramsFor('excavator')],
  ['merchant', shopScreens, paramsForShop],
] as const)(
  "every text on the %s's screens is drawn with all its lines, and no label is cut off when it is large",
  async (kind, names, loadParams) => {
    begin()
    const paramsOf = await loadParams()
    const phone = phoneOf(kind)
    // The login goes through the app's own store before anything is drawn, so the screens find a
    // user of this kind there.
    await userStore.userLogin({ phone, captcha: SMS_CODE, channelType: '', identity: 'MERCHANT' })
    await userStore.init()
    // Faults are gathered over all screens, so one run names every screen and text concerned
    // instead of ending at the first.
    const faults: string[] = []
    for (const name of ['/init-screen', '/modal/privacy-dialog', ...names]) {
      const params = paramsOf(name)
      // Screens for which there are no params with this kind of user are passed over.
      if (!params) continue
      const { unmount } = render(
        <TextSize>
          <NavigationContainer
            ref={container}
            initialState={{ routes: [{ name: 'start' }, { name, params }] }}
          >
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="start" component={Start} />
              <Stack.Screen name={name} component={components.get(name) ?? Start} />
            </Stack.Navigator>
          </NavigationContainer>
        </TextSize>,
      )
      await settle()
      // The normal size has to be measured first, because the next check doubles the font scale.
      for (const text of await textsNotDrawn()) faults.push(`${name}: ${text}`)
      for (const text of await textsCutWhenLarge()) faults.push(`${name}, large texts: ${text}`)
      unmount()
      // Without this the next screen would be measured with large texts from the start.
      Dimensions.set({ window: device })
    }
    expect(faults).toEqual([])
  },
)
