import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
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
