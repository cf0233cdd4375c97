import { renderHook, waitFor } from '@testing-library/react-native'
import { Apis } from '@/services/apis'
import { useTimeRules } from './useTimeRules'

test('the hours of a form load anew once they have refused a time', async () => {
  jest.spyOn(Apis.common, 'merchantRule').mockResolvedValue({ noticeTicketLimitationRules: [{}] })
  let canStartTime = '2026-12-31 10:00:00'
  jest
    .spyOn(Apis.performance.enter, 'checkNoticeTimeRule')
    .mockImplementation(async (query) =>
      query?.checkRuleType === 'GET_CAN_START_TIME'
        ? { extendParams: { canStartTime } }
        : { operable: false, noOperableMsg: '当前最早可预约 12:00' },
    )
  const { result } = renderHook(() => useTimeRules({ customerOrderId: 7, noticeType: 'ENTER_NOTICE' }))
  await waitFor(() => expect(result.current.start?.canStartTime).toBe(canStartTime))
  canStartTime = '2026-12-31 12:00:00'
  expect(await result.current.isForbidden('2026-12-31 11:00:00')).toBe(true)
  await waitFor(() => expect(result.current.start?.canStartTime).toBe(canStartTime))
})
