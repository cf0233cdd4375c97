/*
 * Drives the map through its handle and a simulated layout, with `geolocation.current` replaced by
 * answers that come at once, late or as a failure. The tests check where the centre ends up, what
 * is reported and in which order. The spy is shared by all tests, so an answer set in one stays
 * until another replaces it.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { createRef } from 'react'
import { geolocation } from '@/services/geolocation'
import { sleep } from '@/services/sleep'
import { Map as MapView } from './Map'
import type { MapHandle } from './Map'
import { wantsLessMotion } from './motion/lessMotion'

const here = { latitude: 30.5057, longitude: 114.3984 }
const site = { latitude: 30.6, longitude: 114.3 }
/**
 * The test renderer measures nothing, so each test sends the map its size by hand after rendering.
 */
const lay = () =>
  fireEvent(screen.getByLabelText('地图'), 'layout', { nativeEvent: { layout: { width: 375, height: 400 } } })

const current = jest.spyOn(geolocation, 'current')

it('opens at the phone and says so before it reports to have loaded', async () => {
  current.mockResolvedValue(here as never)
  const [onLoad, onCenterChange] = [jest.fn(), jest.fn()]
  render(<MapView duration={0} onLoad={onLoad} onCenterChange={onCenterChange} />)
  lay()
  await waitFor(() => expect(onLoad).toHaveBeenCalledTimes(1))
  const [{ position, zoom, bounds }] = onCenterChange.mock.calls[0]
  expect(position.latitude).toBeCloseTo(here.latitude, 6)
  expect(position.longitude).toBeCloseTo(here.longitude, 6)
  expect(zoom).toBe(16)
  expect(bounds.southwest.latitude).toBeLessThan(bounds.northeast.latitude)
  // Jest numbers the calls of all mocks in one sequence, which makes the order of two different
  // mocks comparable.
  expect(onCenterChange.mock.invocationCallOrder[0]).toBeLessThan(onLoad.mock.invocationCallOrder[0]!)
  expect(await screen.findByLabelText('我的位置')).toBeOnTheScreen()
})

it('leaves a map alone that was moved while the phone was still looking', async () => {
  let answer = (_: typeof here) => {}
  // The promise runs its function at once, so `answer` is the real resolver before the map is
  // rendered.
  current.mockReturnValue(new Promise((resolve) => (answer = resolve as never)))
  const [map, onLoad, onCenterChange] = [createRef<MapHandle>(), jest.fn(), jest.fn()]
  render(<MapView ref={map} duration={0} onLoad={onLoad} onCenterChange={onCenterChange} />)
  lay()
  await act(async () => {
    // The move has to come before the answer: the position then arrives for a map that already has
    // another centre.
    map.current?.setCenter(site)
    answer(here)
  })
  await waitFor(() => expect(onLoad).toHaveBeenCalled())
  // A second report would mean that the late position had moved the map after all.
  expect(onCenterChange).toHaveBeenCalledTimes(1)
  expect(onCenterChange.mock.calls[0][0].position.latitude).toBeCloseTo(site.latitude, 6)
})

it('comes to the phone also from a movement that still goes on', async () => {
  jest.useFakeTimers()
  // Movements are wanted here, as the test needs one that is still under way. The mock is shared,
  // hence the `true` at the end.
  jest.mocked(wantsLessMotion).mockReturnValue(false)
  current.mockImplementation(() => sleep(100).then(() => here as never))
  const [map, onCenterChange] = [createRef<MapHandle>(), jest.fn()]
  render(<MapView ref={map} defaultPosition={site} duration={500} onCenterChange={onCenterChange} />)
  lay()
  await act(() => jest.advanceTimersByTimeAsync(1000))
  await act(async () => {
    // This move lasts 500 ms and `locate` comes after 50. A position that takes 100 ms arrives at
    // about 150, in the middle of the move. The 2000 ms after that leave time for both to finish.
    map.current?.setCenter({ ...here, latitude: 30.507 })
    await jest.advanceTimersByTimeAsync(50)
    void map.current?.locate()
    await jest.advanceTimersByTimeAsync(2000)
  })
  // Only the last report counts; 30.507 and 30.5057 differ far more than six decimals allow.
  expect(onCenterChange.mock.lastCall?.[0].position.latitude).toBeCloseTo(here.latitude, 6)
  jest.mocked(wantsLessMotion).mockReturnValue(true)
  jest.useRealTimers()
})

it('still loads when the phone gives no position, and never fails', async () => {
  current.mockRejectedValue(new Error('获取定位失败'))
  const [map, onLoad] = [createRef<MapHandle>(), jest.fn()]
  render(<MapView ref={map} duration={0} defaultPosition={site} onLoad={onLoad} />)
  lay()
  await waitFor(() => expect(onLoad).toHaveBeenCalled())
  await act(() => expect(map.current?.locate()).resolves.toBeUndefined())
})

it('shows markers without asking for the position, and skips those that are nowhere', () => {
  // Forgets the calls of earlier tests, which would break the last expectation; the answer set
  // there stays.
  current.mockClear()
  const onPress = jest.fn()
  const markers = [
    { position: site, children: '工程', onPress, 'aria-label': '工程' },
    { position: { latitude: '' }, children: '无处' },
  ]
  render(<MapView located={false} duration={0} markers={markers} />)
  lay()
  fireEvent.press(screen.getByLabelText('工程'))
  expect(onPress).toHaveBeenCalled()
  expect(screen.queryByText('无处')).toBeNull()
  expect(screen.queryByLabelText('回到我的位置')).toBeNull()
  expect(current).not.toHaveBeenCalled()
})
