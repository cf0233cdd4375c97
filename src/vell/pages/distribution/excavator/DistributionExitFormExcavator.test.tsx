import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ExcavatorExitDispatch } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { sendThrough } from '@/services/request/endpoint'
import DistributionExitFormExcavator from './DistributionExitFormExcavator'

const navigation = { isFocused: () => true, addListener: () => () => undefined }

/** Machines that return to a yard each. */
const leaving = (...ids: number[]): ExcavatorExitDispatch => ({
  contactName: '李芳',
  latestLeaveDate: '2024-03-02',
  exitDispatchDevices: ids.map((deviceInstanceId) => ({
    destinationType: 'BACK_WAREHOUSE',
    targetLocation: { fullAddress: `仓库${deviceInstanceId}` },
    deviceInstance: { deviceInstanceId, factoryNo: `XE${deviceInstanceId}` },
  })),
})

test('when a colleague takes a machine off the notice, the others go on the lorries that were typed for them', async () => {
  let notice = leaving(1, 2)
  const sent: unknown[] = []
  sendThrough(async (url, _method, _options, data) => {
    if (url.includes('aintainer')) return [{ userId: 7, userName: '宋春雷' }]
    if (!url.includes('submit')) return notice
    sent.push(data)
    throw new Error('网络异常')
  })
  render(
    <NavigationContext value={navigation as never}>
      <DistributionExitFormExcavator
        navigation={navigation as never}
        route={{ params: { noticeId: '5' } } as never}
      />
    </NavigationContext>,
  )
  await screen.findByText('XE2')
  const typed = ['鄂A11111', '甲', '13600000101', '鄂A22222', '乙', '13600000102']
  screen.getAllByPlaceholderText('请输入').forEach((box, index) => fireEvent.changeText(box, typed[index]))

  notice = leaving(2)
  await act(async () => void eventEmitter.emit('change:records'))
  await waitFor(() => expect(screen.queryByText('XE1')).toBeNull())
  await act(async () => fireEvent.press(screen.getByText('提交')))
  expect(sent).toMatchObject([
    {
      exitDispatchDevices: [
        {
          deviceInstance: { deviceInstanceId: 2 },
          targetLocation: { fullAddress: '仓库2' },
          carNo: '鄂A22222',
          driverName: '乙',
          unloadContactName: '宋春雷',
        },
      ],
    },
  ])
})
