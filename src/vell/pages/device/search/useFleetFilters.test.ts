import { renderHook, waitFor } from '@testing-library/react-native'
import { Apis } from '@/services/apis'
import { useFleetFilters } from './useFleetFilters'

test('a merchant whose machines stand nowhere yet is told so, not kept waiting', async () => {
  jest.spyOn(Apis.device, 'getDeviceLocationListMap').mockResolvedValue(null)
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error())
  const { result } = renderHook(useFleetFilters, { initialProps: { isAnswered: true } })
  await waitFor(() => expect(result.current.offers.locations.data).toBeNull())
})
