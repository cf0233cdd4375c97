import { render, screen } from '@testing-library/react-native'
import type { NoticeListItem } from '@/services/apis/types'
import { store } from '@/services/store'
import { EnterNoticeCard, ExitNoticeCard } from './NoticeCard'
import { noticeText } from './noticeText'

const notice: NoticeListItem = {
  noticeId: 7,
  projectName: '一号厂房',
  enterSiteTime: '2026-03-02 08:00:00',
  deviceRequirements: [
    { customerSellItemName: '剪叉车', count: 2, refitStoppers: [{ refitItemDisplayName: '警示灯' }] },
    { customerSellItemName: '叉车', count: 1 },
  ],
  buttons: ['VERIFY_DEVICE', 'VIEW_LOGISTICS', 'constructor', 'NEWER_CODE', null],
}

test('a card offers what the server allows, the user may do and the driver does not do', () => {
  store.setState({ authorityList: [{ permissionCode: 'ORDER_NOTICE_VERIFY' }] })
  const offered = (Card: typeof EnterNoticeCard, change?: NoticeListItem) => {
    const { unmount } = render(<Card data={{ ...notice, ...change }} />)
    const texts = ['复制', '前往验机', '查看物流'].filter((text) => screen.queryByText(text))
    unmount()
    return texts
  }
  expect(offered(EnterNoticeCard, { driverDelivery: true })).toEqual(['复制', '前往验机'])
  expect(offered(ExitNoticeCard)).toEqual(['复制', '前往验机'])
  expect(offered(ExitNoticeCard, { driverDelivery: true })).toEqual(['复制'])
  expect(offered(EnterNoticeCard, { buttons: null })).toEqual(['复制'])
})

test('a copied notice can be read in a chat', () => {
  const indent = ' '.repeat(11)
  expect(noticeText('ENTER_NOTICE', notice)).toBe(
    [
      '一号厂房',
      '地址：-',
      '接收人：-',
      '电话：-',
      '预计进场时间：2026-03-02 08:00',
      '设备：剪叉车 x 2',
      `${indent}警示灯`,
      `${indent}叉车 x 1`,
      '备注：-',
      '进场单号：7',
    ].join('\n'),
  )
  expect(noticeText('EXIT_NOTICE', { deviceRequirements: [] })).toContain('预计退场时间：-\n设备：\n备注：-')
})
