import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { takePhoto } from '@/phone/photos'
import { launch } from '@/phone/photos/launch'
import { photograph } from '@/services/overlays'
import { OverlayHost } from './OverlayHost'

jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual<object>('react-native/Libraries/Utilities/BackHandler.android'),
)

jest.mock('@/phone/photos/launch', () => ({ launch: jest.fn() }))

type CameraProps = { ref: React.Ref<object>; onCameraReady: () => void; onMountError: () => void }
let mockStarts = true
const mockShots = ['blurred.jpg', 'dark.jpg', 'sharp.jpg']
jest.mock('expo-camera', () => {
  const { useEffect, useImperativeHandle } = jest.requireActual<typeof import('react')>('react')
  return {
    CameraView({ ref, onCameraReady, onMountError }: CameraProps) {
      useImperativeHandle(ref, () => ({
        takePictureAsync: async () => ({ uri: mockShots.shift(), width: 2560, height: 1920 }),
      }))
      useEffect(() => (mockStarts ? onCameraReady() : onMountError()))
      return null
    },
  }
})

beforeEach(() => void render(<OverlayHost />))

test('a photo is looked at, taken again, and handed over; who backs out brings none', async () => {
  const open = () => {
    let photo: ReturnType<typeof photograph> | undefined
    act(() => void (photo = photograph()))
    return photo
  }
  const press = async (name: string) => {
    const button = await screen.findByRole('button', { name, disabled: false })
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

test("where the app's own camera can't start, the phone's takes the photo", async () => {
  mockStarts = false
  const file = { uri: 'phone.jpg', width: 3000, height: 4000 }
  jest.mocked(launch).mockResolvedValue({ files: [file], others: 0, broken: 0 })
  let taken: ReturnType<typeof takePhoto> | undefined
  act(() => void (taken = takePhoto({ compress: false }, photograph)))
  await waitFor(() => expect(launch).toHaveBeenCalledWith('camera', expect.anything()))
  expect((await taken)?.photos).toEqual([file])
  expect(screen.queryByRole('button', { name: '拍照' })).toBeNull()
})
