import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import type { FormHandle } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import { constants } from '@/services/constants'
import { createRules } from './createRules'
import { intentionFields } from './fields'
import { IntentionTerms } from './IntentionTerms'
import type { Values } from './values'

test('credit terms that got lost are asked for once the freight is typed, and before the form is sent', async () => {
  const ask = jest.spyOn(Apis.customer, 'getCreditLevelTerms').mockRejectedValue(new Error('网络异常'))
  const { PLATFORM } = constants.business.logisticsMethod
  const values = { customerId: 1, customerSignSubjectId: 11, logisticsMethods: PLATFORM }
  const rules = createRules({}, { facts: {}, values, configs: {} })
  const form = createRef<FormHandle<Values>>()
  const fields = intentionFields.filter((field) => field.name === 'logisticFee')
  render(
    <IntentionTerms ref={form} description={{ fields }} rules={rules} record={{}} params={{}} buttons={[]} />,
  )
  await act(async () => undefined)
  const freight = screen.getByPlaceholderText('请输入')
  const does = (event: string, ...given: unknown[]) =>
    act(async () => void fireEvent(freight, event, ...given))

  await does('focus')
  for (const text of ['8', '80', '800']) await does('changeText', text)
  expect(ask).not.toHaveBeenCalled()
  await does('blur', { nativeEvent: {} })
  expect(ask).toHaveBeenCalledTimes(1)
  // A mere look changes nothing.
  await does('focus')
  await does('blur', { nativeEvent: {} })
  expect(ask).toHaveBeenCalledTimes(1)

  await does('focus')
  await does('changeText', '900')
  ask.mockResolvedValue({ settlementClause: { payRatio: 100 } })
  await act(() => rules.flush())
  expect(ask).toHaveBeenCalledTimes(2)
  expect(rules.read()).toMatchObject({ logisticFee: '900', payRatio: 100 })
})
