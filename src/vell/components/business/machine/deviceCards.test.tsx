/*
 * Renders the machine tiles and compares all their visible texts, in order, with the expected
 * list. A text too many or in the wrong place therefore fails as well. What the user is and may do
 * comes from the global store, which is set before each render.
 */
import { render, screen } from '@testing-library/react-native'
import type { NoticeDeviceInstance } from '@/services/apis/types'
import { store } from '@/services/store'
import { InstanceDevice } from './InstanceDevice'
import { InstanceDeviceExcavator } from './InstanceDeviceExcavator'

/**
 * The pattern matches any text that isn't empty. A text's children are joined because one made of
 * several pieces would otherwise come out as an array.
 */
const shownTexts = () => screen.getAllByText(/./).map(({ children }) => children.join(''))

test.each<[string, NoticeDeviceInstance | null, object, string[]]>([
  ['nothing known', null, {}, ['设备10', '-', '未验机', '出厂编号', '-']],
  [
    'in order',
    { selfNo: 'A1', qrcodeNo: 'A1' },
    { isChecked: true },
    ['设备10', 'A1', '设备正常', '出厂编号', '-'],
  ],
  [
    'borrowed',
    { selfNo: 'A1', qrcodeNo: 'Q1', lendType: 1, factoryNo: 'AB12345678' },
    { showCheckResult: false },
    ['设备10', 'A1', '借入', '二维码', 'Q1', '出厂编号', '*********5678'],
  ],
])('a machine, %s, as a carrier sees it', (_, data, props, expected) => {
  store.setState({ userInfo: { identity: 'LOGISTICS_PROVIDER' } })
  // Index 9 gives the title '设备10', as the tile counts from 1.
  render(<InstanceDevice data={data} index={9} {...props} />)
  expect(shownTexts()).toEqual(expected)
})

test('an excavator shows its delivery date, which only some may change', () => {
  const device = { factoryNo: 'X1', checkTime: '2026-12-03 08:00:00' }
  const card = <InstanceDeviceExcavator data={device} canChangeTime isChecked checkResultErrNum={3} />
  // `canChangeTime` is set, yet no '修改' may appear: without the permission the date stands alone.
  store.setState({ authorityList: [] })
  render(card)
  expect(shownTexts()).toEqual(['设备编号', 'X1', '交付日期', '2026-12-03', '3项异常'])
  // The first card must go before the second is rendered with the permission, so that '修改' can
  // only come from the new one.
  screen.unmount()
  store.setState({ authorityList: [{ permissionCode: 'ORDER_NOTICE_CHANGE_DELIVERY_TIME' }] })
  render(card)
  expect(screen.getByText('修改')).toBeTruthy()
})
