import { act, renderHook } from '@testing-library/react-native'
import { Apis } from '@/services/apis'
import { encoder } from '@/services/encoder'
import { geolocation } from '@/services/geolocation'
import { contentOf } from './codes'
import { useResolve } from './useResolve'

const page = 'https://m.quarlo.example/jump/device?code=QR20001'

it.each([
  ['OV:D/QRLO-A-1', ['m.quarlo.example'], 'OV:D/QRLO-A-1'],
  ['ov:d/QRLO-A-1', ['m.quarlo.example'], undefined],
  [page, ['m.quarlo.example/jump/device'], encoder.encode(page)],
  [page, [], undefined],
  ['https://other.example/OV:D/1', ['m.quarlo.example'], undefined],
])('reads %s with the sites %j', (text, sites, content) => expect(contentOf(text, sites)).toBe(content))

describe('a code that was read', () => {
  const place = { latitude: 30.5, longitude: 114.4 }
  const ask = jest.spyOn(Apis.qrCode, 'scan')
  const [onFound, onFail] = [jest.fn(), jest.fn()]
  const open = () => renderHook(() => useResolve({ scene: 'EXIT_FIELD', onFound, onFail }))

  beforeEach(() => {
    jest.useFakeTimers()
    jest.clearAllMocks()
    jest.spyOn(geolocation, 'current').mockResolvedValue(place as never)
    ask.mockResolvedValue({ boundData: { id: 7 } })
  })
  afterEach(() => jest.useRealTimers())

  const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))

  it('is told with the place, once a second at most', async () => {
    const { result } = open()
    expect([result.current('OV:D/1', 'SCAN'), result.current('OV:D/2', 'SCAN')]).toEqual([true, false])
    await settle(999)
    expect(result.current('OV:D/3', 'SCAN')).toBe(false)
    await settle(1)
    expect(result.current('OV:D/4', 'INPUT')).toBe(true)
    await settle()
    expect(ask.mock.calls.map(([query]) => query)).toEqual([
      { qrcodeContent: 'OV:D/1', lat: 30.5, lng: 114.4, scene: 'EXIT_FIELD', inputTypeEnum: 'SCAN' },
      { qrcodeContent: 'OV:D/4', lat: 30.5, lng: 114.4, scene: 'EXIT_FIELD', inputTypeEnum: 'INPUT' },
    ])
    expect(onFound).toHaveBeenCalledWith({
      boundData: { id: 7 },
      location: place,
      sourceComponent: 'SCANNER',
    })
  })

  it('waits for a slow server before the next one', async () => {
    ask.mockReturnValue(new Promise((resolve) => setTimeout(resolve, 5000, {})))
    const { result } = open()
    result.current('OV:D/1', 'SCAN')
    await settle(3000)
    expect(result.current('OV:D/2', 'SCAN')).toBe(false)
    await settle(2000)
    expect(result.current('OV:D/2', 'SCAN')).toBe(true)
  })

  it('reaches nobody once the scanner is gone', async () => {
    const { result, unmount } = open()
    result.current('OV:D/1', 'SCAN')
    unmount()
    await settle()
    expect(ask).toHaveBeenCalled()
    expect(onFound).not.toHaveBeenCalled()
    expect(onFail).not.toHaveBeenCalled()
  })
})
