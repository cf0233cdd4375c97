import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { store } from '@/services/store'
import { PlaceChooser } from './PlaceChooser'

const home = { addressTitle: '光谷广场', fullAddress: '洪山区光谷广场', lat: 30.5057, lng: 114.3984 }
const neighbour = { name: '公交站', pname: '湖北省', location: '114.3990,30.5060' }

it('tells of the first address again when it is chosen after another one', async () => {
  store.setState({ aMapkey: 'k' })
  const around = { status: '1', pois: [neighbour] }
  const fetched = jest.spyOn(globalThis, 'fetch')
  fetched.mockImplementationOnce(async () => new Response(JSON.stringify(around)))
  fetched.mockReturnValue(new Promise(() => undefined)) // a network that has become slow
  const onChange = jest.fn()
  render(<PlaceChooser followsPin start={home} onChange={onChange} />)
  fireEvent(screen.getByLabelText('地图'), 'layout', { nativeEvent: { layout: { width: 375, height: 252 } } })
  fireEvent.press(await screen.findByText('公交站'))
  fireEvent.press(screen.getByText('光谷广场'))
  await waitFor(() => expect(onChange).toHaveBeenLastCalledWith(home))
  expect(onChange.mock.calls.map(([{ addressTitle }]) => addressTitle)).toEqual(['公交站', '光谷广场'])
})

it('stays at a place that was found, though an iPhone tells the text again as the search loses the focus', async () => {
  store.setState({ aMapkey: 'k' })
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response(JSON.stringify({ status: '1', pois: [neighbour] })))
  const onChange = jest.fn()
  render(<PlaceChooser start={home} searchPlaceholder="搜索地点" onChange={onChange} />)
  const box = screen.getByLabelText('搜索地点')
  // A busy phone draws nothing in between.
  act(() => {
    fireEvent(box, 'focus', {})
    fireEvent.changeText(box, '公交')
  })
  expect(box.props.value).toBe('公交')
  fireEvent.press((await screen.findAllByText('公交站')).at(-1)!)
  await waitFor(() => expect(onChange).toHaveBeenCalled())
  fireEvent.changeText(box, '公交')
  expect(screen.queryByLabelText('关闭搜索')).toBeNull()
  expect(box.props.value).toBe('')
})
