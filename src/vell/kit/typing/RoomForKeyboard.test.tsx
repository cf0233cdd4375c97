/*
 * Checks at which height texts end once the keyboard covers part of the window. Keyboard events
 * are emitted by hand, each View is made to measure as the whole window, and the rendered tree
 * goes through a layout tool that gives each text's bottom edge. Those edges are compared with the
 * keyboard's top or, when it is closed, with the upper edge of the home bar.
 */
import { act, render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { DeviceEventEmitter, Keyboard, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { loadLayout, phone } from '../../../../scripts/tools/layOut'
import { Footer } from '../Footer'
import { Modal } from '../overlays/Modal'
import { OverlayHost } from '../overlays/OverlayHost'
import { Page } from '../Page'
import { Text } from '../Text'

const keyboardTop = 500
/**
 * The 34 must equal the bottom inset that Phone provides below.
 */
const aboveHomeBar = phone.height - 34

const tell = (event: string) => {
  const endCoordinates = { screenY: keyboardTop }
  act(() => DeviceEventEmitter.emit(event, { duration: 0, easing: 'keyboard', endCoordinates }))
}

const Phone = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom: 34 }}>
    <View style={{ flex: 1 }}>
      {children}
      <OverlayHost />
    </View>
  </SafeAreaInsetsContext>
)

/**
 * The tests share this one promise, so the layout tool is loaded once and endOf waits for it.
 */
const layOut = loadLayout()
const endOf = async (text: string) => {
  const { texts } = (await layOut)(screen.toJSON())
  // A text that is not on screen gives undefined, which fails the comparison with a number.
  return texts.find((one) => one.text === text)?.bottom
}

beforeEach(() => {
  const { measureInWindow } = View.prototype as View
  // With the window's full height as every bottom edge, the room to keep free comes to
  // phone.height - 500 while the keyboard is open.
  jest.mocked(measureInWindow).mockImplementation((answer) => answer(0, 0, phone.width, phone.height))
  Keyboard.isVisible() // from now on it listens
})

test('a screen and a sheet stand on the keyboard, also on one that was open before, else on the home bar', async () => {
  render(
    <Phone>
      <Page>
        <Footer>
          <Text>提交</Text>
        </Footer>
      </Page>
    </Phone>,
  )
  expect(await endOf('提交')).toBe(aboveHomeBar)
  // The page is mounted before this event and learns of the keyboard by listening. The sheet opens
  // after it and has to read the keyboard's present place instead.
  tell('keyboardDidShow')
  act(() => void Modal.actionSheet({ actions: [{ text: '相册' }] }))
  // The footer keeps 8 below its text here, so it ends at 492; on the home bar that gap is gone.
  // The sheet keeps its 14 in both places.
  expect(await endOf('提交')).toBe(keyboardTop - 8)
  expect(await endOf('取消')).toBe(keyboardTop - 14)
  tell('keyboardDidHide')
  expect(await endOf('提交')).toBe(aboveHomeBar)
  expect(await endOf('取消')).toBe(aboveHomeBar - 14)
})

test('suggestions stand over a field that has the keyboard right below it', async () => {
  tell('keyboardDidShow')
  const field = { x: 16, y: 420, width: 340, height: 44 }
  render(
    <Phone>
      <Modal visible keepsFocus anchorLayout={field}>
        <Text>潘德胜</Text>
      </Modal>
    </Phone>,
  )
  // The field ends at 464, which leaves 36 above the keyboard, so the suggestion ends at the
  // field's upper edge, 420, instead of following below it.
  expect(await endOf('潘德胜')).toBe(field.y)
})
