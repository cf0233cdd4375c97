import type { LeaseOrder } from '@/services/apis/types'
import { orderPapers } from './orderPapers'

const order = { id: 1, contractId: 9, merchantSignSubjectId: 5 }
const staged = (stageSigningStatus?: number, merchantOperationType?: number): LeaseOrder => ({
  stageSigningFlag: true,
  stageSigning: { stageSigningStatus },
  merchantOperationType,
})
const list = '1 CUSTOMER_ORDER 租赁清单签约模板.pdf'
const sealedList = '1 CUSTOMER_ORDER* 租赁清单签约模板（带电子章）.pdf'
const contract = '9 CUSTOMER_CONTRACT 租赁合同签约模板.pdf'
const sealedContract = '9 CUSTOMER_CONTRACT* 租赁合同签约模板（带电子章）.pdf'
const signed = ['1 CUSTOMER_ORDER* 租赁清单签约模板.pdf', '9 CUSTOMER_CONTRACT* 租赁合同签约模板.pdf']

// A star stands for the merchant's seal.
test.each<[string, LeaseOrder, string[]]>([
  ['signed, whatever the merchant may do', { status: 'COMPLETED_SIGN', merchantOperationType: 1 }, signed],
  ['cancelled', { status: 'CANCEL', merchantOperationType: 0 }, []],
  ['waiting, without a seal', { status: 'WAIT_SIGN', merchantOperationType: 1 }, [list, contract]],
  ['waiting, the seal unknown', { status: 'WAIT_SIGN' }, [list, contract]],
  [
    'waiting',
    { status: 'WAIT_SIGN', merchantOperationType: 0 },
    [list, sealedList, contract, sealedContract],
  ],
  ['waiting, the contract signed', { status: 'WAIT_SIGN', contractStatus: 'HAVE_SIGN' }, [list]],
  ['ended without a contract', { status: 'END', merchantOperationType: null }, [contract, sealedContract]],
  [
    'handed over by the platform',
    { status: 'WAIT_SIGN', sourceType: 2, contractStatus: 'HAVE_SIGN' },
    ['1 CUSTOMER_ORDER_OVERFLOW 租赁清单签约模板.pdf'],
  ],
  [
    'staged, the person has to sign',
    staged(0),
    [
      '9 CUSTOMER_CONTRACT_STAGE_PERSONAL 个人租赁合同签约模板.pdf',
      '1 CUSTOMER_ORDER_STAGE_PERSONAL 个人租赁清单签约模板.pdf',
      '9 CUSTOMER_CONTRACT 对公租赁合同签约模板.pdf',
      '1 CUSTOMER_ORDER 对公租赁清单签约模板.pdf',
    ],
  ],
  [
    'staged and done',
    staged(2, 0),
    [
      '9 CUSTOMER_CONTRACT_STAGE_PERSONAL* 个人租赁合同签约模板.pdf',
      '1 CUSTOMER_ORDER_STAGE_PERSONAL* 个人租赁清单签约模板.pdf',
      '9 CUSTOMER_CONTRACT* 对公租赁合同签约模板.pdf',
      '1 CUSTOMER_ORDER* 对公租赁清单签约模板.pdf',
    ],
  ],
  ['staged at an unknown stage', staged(), []],
])('an order %s offers its documents', (_, state, expected) => {
  const papers = orderPapers({ ...order, ...state })
  expect(
    papers.map(
      (paper) => `${paper.id} ${paper.pdfTemplate}${paper.electronicSeal ? '*' : ''} ${paper.fileName}`,
    ),
  ).toEqual(expected)
})
