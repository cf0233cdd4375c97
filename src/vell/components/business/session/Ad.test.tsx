import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { View } from 'react-native'
import { loadLayout } from '../../../../../scripts/tools/layOut'
import { Apis } from '@/services/apis'
import { provideNavigation, type AppNavigation } from '@/services/context'
import { Farm } from '@/services/farm'
import { Ad, CouponAd } from './Ad'

const navigate = jest.fn()
provideNavigation({ navigate, getState: () => undefined } as unknown as AppNavigation)
const load = jest.spyOn(Apis.merchant.ad, 'load')
const plant = jest.spyOn(Farm, 'plant')

beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'log').mockReturnValue()
})

const adOf = (content: object, rest = {}) => ({ content: JSON.stringify(content), taskId: 5, ...rest })

test('a press on an advertisement is counted and follows its link', async () => {
  load.mockResolvedValue(adOf({ image: 'https://a.example/1.png', direct_uri: 'ovplinth://app/lead?id=1' }))
  render(<Ad adid="A1" imgHeight={100} queryParams={{ cityCode: 1 }} />)
  fireEvent.press(await screen.findByLabelText('广告'))
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('/lead', { id: '1' }))
  expect(load).toHaveBeenCalledWith({ placementId: 'A1', cityCode: 1 })
  expect(plant.mock.calls.map(([{ key }]) => key)).toEqual(['vell_app_ad_sw', 'vell_app_ad_ck'])
})

it.each([
  ['no place', undefined, {}],
  ['no answer', 'A1', null],
  ['no content', 'A1', { content: '' }],
  ['broken content', 'A1', { content: '{' }],
])('%s: nothing shows, and the caller learns of it', async (_, adid, reply) => {
  load.mockResolvedValue(reply)
  const onError = jest.fn()
  render(<Ad adid={adid} onError={onError} />)
  await waitFor(() => expect(onError).toHaveBeenCalledTimes(1))
  expect(screen.queryByLabelText('广告')).toBeNull()
  expect(plant).not.toHaveBeenCalled()
})

test('a late answer for an earlier place does not take the newer one away', async () => {
  let answerLate = (_: object) => {}
  load.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
  load.mockResolvedValueOnce(adOf({ image: 'https://a.example/new.png' }))
  const { rerender } = render(<Ad adid="old" />)
  rerender(<Ad adid="new" />)
  await screen.findByLabelText('广告')
  answerLate(adOf({}))
  await new Promise((resolve) => setTimeout(resolve))
  expect(screen.getByLabelText('广告')).toBeTruthy()
})

test('a kind of banner without an advertisement asks for none', async () => {
  jest.spyOn(Apis.coupon, 'banner').mockResolvedValue({})
  render(<CouponAd bannerType={3} />)
  await new Promise((resolve) => setTimeout(resolve))
  expect(load).not.toHaveBeenCalled()
})

test.each([
  ['fills its column between its margins', 'column', 'mh-12 mt-12 rounded-8', [12, 351, 117]],
  ['is as wide in a row as its picture', 'row', 'mt-8 ml-12', [12, 300, 100]],
  ['may be narrower there', 'row', 'mt-8 ml-0 width-90 flex-none', [0, 90, 30]],
] as const)('an advertisement %s, and keeps its proportions', async (_, flexDirection, style, place) => {
  load.mockResolvedValue(adOf({ image: 'https://a.example/1.png' }))
  const onLayout = jest.fn()
  render(
    <View>
      <View style={{ flexDirection }}>
        <Ad adid="A1" imgWidth={300} imgHeight={100} style={style} onLayout={onLayout} />
      </View>
    </View>,
  )
  await screen.findByLabelText('广告')
  const layOut = await loadLayout()
  layOut(screen.toJSON()).tellSizes()
  const { x, width, height } = onLayout.mock.lastCall[0].nativeEvent.layout
  expect([x, width, height].map(Math.round)).toEqual(place)
})
