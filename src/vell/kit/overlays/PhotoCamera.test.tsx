import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { photograph } from '@/services/overlays'
import { OverlayHost } from './OverlayHost'

jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual<object>('react-native/Libraries/Utilities/BackHandler.android'),
)

const mockShots = ['blurred.jpg', 'dark.jpg', 'sharp.jpg']
jest.mock('expo-camera', () => {
  const { useEffect, useImperativeHandle } = jest.requireActual<typeof import('react')>('react')
  return {
    CameraView({ ref, onCameraReady }: { ref: React.Ref<object>; onCameraReady: () => void }) {
      useImperativeHandle(ref, () => ({
        takePictureAsync: async () => ({ uri: mockShots.shift(), width: 2560, height: 1920 }),
      }))
      useEffect(onCameraReady, [])
      return null
    },
  }
})

test('a photo is looked at, taken again, and handed over; who backs out brings none', async () => {
  render(<OverlayHost />)
  const open = () => {
    let photo: ReturnType<typeof photograph> | undefined
    act(() => void (photo = photograph()))
    return photo
  }
  const press = async (name: string) => {
    const button = await screen.findByRole('button', { name })
    await act(async () => void fireEvent.press(button))
  }
  const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'))
  const photo = open()
  await press('拍照')
  await press('重拍')
  await press('拍照')
  pressBack() // to the finder
  await press('拍照')
  await press('使用照片')
  expect(await photo).toEqual({ uri: 'sharp.jpg', width: 2560, height: 1920 })

  const none = open()
  await press('取消')
  expect(await none).toBeUndefined()

  const left = open()
  await screen.findByRole('button', { name: '拍照' })
  pressBack()
  expect(await left).toBeUndefined()
})
