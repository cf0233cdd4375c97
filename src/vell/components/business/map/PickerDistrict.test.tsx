import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { sendThrough } from '@/services/request/endpoint'
import { PickerDistrict } from './PickerDistrict'

const regions = [
  {
    code: '420000',
    name: '湖北省',
    children: [
      { code: '420100', name: '武汉市', children: [{ code: '420111', name: '洪山区', children: [] }] },
      { code: '429004', name: '仙桃市', children: [] },
    ],
  },
]
const hubei = { provinceName: '湖北省', provinceCode: '420000' }
const wuhan = { ...hubei, cityName: '武汉市', cityCode: '420100' }

const turn = (wheel: string) =>
  fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  })

test.each([
  ['a city whose district stays open', {}, ['选项', '湖北省'], { ...wuhan, districtName: '' }],
  [
    'a district',
    {},
    ['选项', '湖北省', '武汉市'],
    { ...wuhan, districtName: '洪山区', districtCode: '420111' },
  ],
  [
    'another city than before, whose codes came as numbers',
    { ...wuhan, provinceCode: 420000, cityCode: 420100 },
    ['湖北省'],
    { ...hubei, cityName: '仙桃市', cityCode: '429004', districtName: '' },
  ],
  ['no province alone', {}, ['选项'], undefined],
])('the sheet gives its own field %s', async (_, value, wheels, told) => {
  sendThrough(async () => regions)
  const [onChange, onOther] = [jest.fn(), jest.fn()]
  render(
    <>
      <PickerDistrict aria-label="开户行所在省市" value={value} onChange={onChange} />
      <PickerDistrict aria-label="其他省市" onChange={onOther} />
      <OverlayHost />
    </>,
  )
  await act(async () => fireEvent.press(screen.getByLabelText(/^开户行所在省市：/)))
  wheels.forEach(turn)
  fireEvent.press(screen.getByText('确定'))
  expect(onChange.mock.lastCall?.[0].value).toEqual(told)
  expect(onOther).not.toHaveBeenCalled()
})
