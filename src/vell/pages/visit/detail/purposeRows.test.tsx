import { render, screen } from '@testing-library/react-native'
import { LabelValues } from '@/kit/LabelValues'
import type { VisitContent, VisitRecord } from '@/services/apis/types'
import { purposeRows } from './purposeRows'

const own: VisitRecord = { visitType: 'VISIT', visitObjectType: 'CUSTOMER', protocolVersion: 'V2' }
const money = (customerContent: VisitContent) => ({ code: 'RECONCILIATION_COLLECTION', customerContent })

const labelsOf = (...given: Parameters<typeof purposeRows>) =>
  purposeRows(...given).flatMap((row) => (row && row.label ? [row.label] : []))

test('the older questionnaire tells its text, the newer one its answers', () => {
  const purpose = { code: 'CLUE_MINING', content: '…', customerContent: { communicationPlace: 'STORE' } }
  expect(labelsOf(purpose, { ...own, protocolVersion: 'V1' })).toEqual(['跑动内容阐述'])
  const answers = ['沟通地点', '是否有用车需求', '沟通记录', '挖掘到的客户']
  expect(labelsOf(purpose, own)).toEqual(answers)
  expect(labelsOf({ code: 'DEMAND' }, { ...own, visitType: 'AC_VISIT' })).toEqual(['陪访内容阐述'])
})

test.each([
  ['a part', '900.00', true],
  ['all', '1000', false],
])('%s of the money came back', (_, thisRepaymentAmount, hasRest) => {
  const purpose = money({ communicationResult: 1, amount2Pay: '1000.00', thisRepaymentAmount })
  expect(labelsOf(purpose, own).includes('是否有余款还款时间')).toBe(hasRest)
})

test('what is missing is "-", an amount that is none stays as it is', () => {
  render(
    <LabelValues
      data={purposeRows(money({ communicationResult: 3, confirmRepaymentAmount: '约一万' }), own)}
    />,
  )
  expect(screen.getByText('约一万')).toBeTruthy()
  expect(screen.queryByText('待收款金额: ')).toBeNull()
  expect(screen.getAllByText('-').length).toBeGreaterThan(1)
})
