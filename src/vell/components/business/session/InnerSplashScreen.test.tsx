import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Apis } from '@/services/apis'
import { DownloadFileSilense } from '@/services/downloads'
import { Farm } from '@/services/farm'
import { store } from '@/services/store'
import { userStore } from '@/services/stores/userStore'
import { InnerSplashScreen } from './InnerSplashScreen'

jest.mock('@/services/downloads', () => ({ DownloadFileSilense: jest.fn(async () => 'file:///new.png') }))

const load = jest.spyOn(Apis.merchant.ad, 'load')
const save = jest.spyOn(userStore, 'saveSplashScreenImage')
const plant = jest.spyOn(Farm, 'plant')

beforeEach(() => {
  jest.clearAllMocks()
  jest.useFakeTimers()
  store.setState({ splashScreenImage: { image: 'https://a/old.png', localImage: 'file:///old.png' } })
})

const inMilliseconds = () => String(Date.now() + 86_400_000)
const tomorrow = () => new Date(Date.now() + 86_400_000).toISOString()
const splash = (image: string, unEffectiveTime?: string) => ({
  content: JSON.stringify({ image }),
  unEffectiveTime,
})

it.each([
  ['a new picture', () => splash('https://a/new.png', tomorrow()), 'file:///new.png'],
  ['one whose end comes as a number', () => splash('https://a/new.png', inMilliseconds()), 'file:///new.png'],
  ['the picture that is there', () => splash('https://a/old.png', tomorrow()), 'kept'],
  ['a picture that is over', () => splash('https://a/new.png', '2020-01-01 00:00:00'), undefined],
  ['a picture without an end', () => splash('https://a/new.png'), undefined],
  ['nothing', () => ({}), undefined],
])('after its two seconds the splash goes, and %s is what the next start gets', async (_, reply, next) => {
  load.mockResolvedValue(reply())
  render(
    <InnerSplashScreen>
      <Text>home</Text>
    </InnerSplashScreen>,
  )
  await act(() => jest.advanceTimersByTimeAsync(1500))
  expect(screen.getByLabelText('启动画面')).toBeTruthy()
  expect(screen.getByText('home')).toBeTruthy()
  expect(load).not.toHaveBeenCalled()

  await act(() => jest.advanceTimersByTimeAsync(1500))
  expect(screen.queryByLabelText('启动画面')).toBeNull()
  expect(plant).toHaveBeenCalledWith(expect.objectContaining({ key: 'vell_app_splash_exposure_duration' }))
  expect(load).toHaveBeenCalledTimes(1)
  if (next === 'kept') {
    expect(DownloadFileSilense).not.toHaveBeenCalled()
    expect(save).not.toHaveBeenCalled()
  } else expect(save.mock.calls[0]?.[0].localImage).toBe(next)
})
