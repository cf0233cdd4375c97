import { act, render } from '@testing-library/react-native'
import type { RefObject } from 'react'
import { Linking } from 'react-native'
import type { WebViewMessageEvent, WebViewProps } from 'react-native-webview'
import { createOnShouldStartLoadWithRequest } from 'react-native-webview/lib/WebViewShared'
import { turnApp } from '../../../../scripts/tools/turnApp'
import { WebView } from '.'

const mockShown = jest.fn<null, [WebViewProps]>(() => null)
jest.mock('react-native-webview', () => ({ WebView: (props: WebViewProps) => mockShown(props) }))

const show = (address: string) => {
  render(<WebView address={address} onMessage={jest.fn()} onLoadFailure={jest.fn()} />)
  return mockShown.mock.lastCall![0]
}

it('asks for a page with Chinese in its address in a way that leaves the login as it is on iOS 16', () => {
  const address = 'https://pages.example/v2/list?name=江夏&token=%7B%22value%22%3A1%7D#/a'
  expect(show(address).source).toEqual({ uri: address.replace('江夏', '%E6%B1%9F%E5%A4%8F') })
})

/** A page goes on to an address. */
async function lead(url: string) {
  // Phones say so of each program that the app has not named beforehand.
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false)
  const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true)
  const { originWhitelist, onShouldStartLoadWithRequest } = show('https://pay.example/')
  const load = jest.fn()
  const ask = createOnShouldStartLoadWithRequest(load, originWhitelist ?? [], onShouldStartLoadWithRequest)
  await act(async () =>
    ask({ nativeEvent: { url, isTopFrame: false, lockIdentifier: 1 } } as Parameters<typeof ask>[0]),
  )
  return { load, openURL }
}

it('asks for what a page wishes to use, and lets Android go on after the answer', async () => {
  const steps: string[] = []
  const note = (text: string) => void steps.push(text)
  const onWish = async (permissions: string[]) => note(`asked for ${permissions.join(' and ')}`)
  render(<WebView address="https://a.example" onMessage={note} onWish={onWish} onLoadFailure={jest.fn()} />)
  const { ref, onMessage } = mockShown.mock.lastCall![0] as WebViewProps & { ref: RefObject<object> }
  ref.current = { postMessage: () => note('Android goes on') }
  const say = (data: string, url: string) =>
    onMessage?.({ nativeEvent: { data, url } } as WebViewMessageEvent)
  say('camera,microphone', 'https://a.example')
  say('camera,microphone', 'app:permissions')
  await act(async () => undefined)
  expect(steps).toEqual(['camera,microphone', 'asked for camera and microphone', 'Android goes on'])
})

it.each([
  ['https://pay.example/cashier', true],
  ['about:srcdoc', true],
  ['blob:https://pay.example/5f1c', true],
  ['weixin://wap/pay?prepayid=1', false],
  ['somebank://pay?order=1', false],
  ['quarlo.example://payment-redirect?orderNo=1', false],
  ['intent://pay?order=1#Intent;scheme=somebank;package=com.somebank;end', false, 'somebank://pay?order=1'],
  ['intent://pay#Intent;package=com.somebank;scheme=somebank;S.back=x;end', false, 'somebank://pay'],
])('%s stays in the page: %s', async (url, stays, link = url) => {
  const { load, openURL } = await lead(url)
  expect(load).toHaveBeenCalledWith(stays, url, 1)
  expect(openURL.mock.calls).toEqual(stays ? [] : [[link]])
})

it('lets a payment lead back once the app is in front again, and opens other programs at once', async () => {
  turnApp('background')
  const { openURL } = await lead('somebank://pay')
  expect(openURL).toHaveBeenCalledTimes(1)
  const back = 'quarlo.example://payment-redirect?orderNo=1'
  await lead(back)
  expect(openURL).not.toHaveBeenCalled()
  turnApp('active')
  await act(async () => undefined)
  expect(openURL.mock.calls).toEqual([[back]])
})
