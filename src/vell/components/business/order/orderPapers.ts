import type { HeldId, LeaseOrder } from '@/services/apis/types'
import { ORDER_SOURCE_TYPE } from '@/services/constants'
import { stageOf } from './orderStage'

/** A document that the server writes for an order. */
export type OrderPdf = {
  /** The id of the order or of its contract. */
  id: HeldId
  pdfTemplate: string
  /** Bears the merchant's electronic seal. */
  electronicSeal?: boolean
  fileName: string
  /** Who signs for the merchant. */
  subjectId?: HeldId
}

const withSeal = '（带电子章）'

/** Null counts as 0, a missing value allows no seal. */
const mayBeSealed = ({ merchantOperationType }: LeaseOrder) =>
  merchantOperationType !== undefined && Number(merchantOperationType) <= 0

function stagedPapers(order: LeaseOrder, stage: number): OrderPdf[] {
  if (![0, 1, 2].includes(stage)) return []
  const { id, contractId, merchantSignSubjectId: subjectId } = order
  const isDone = stage === 2
  const paper = (name: string, paperId: HeldId, pdfTemplate: string, electronicSeal: boolean) => ({
    id: paperId,
    pdfTemplate,
    electronicSeal,
    fileName: `${name}.pdf`,
    subjectId,
  })
  const enterprise = (what: string, paperId: HeldId, template: string) => {
    const name = `对公租赁${what}签约模板`
    return [
      ...(isDone ? [] : [paper(name, paperId, template, false)]),
      ...(mayBeSealed(order) ? [paper(isDone ? name : `${name}${withSeal}`, paperId, template, true)] : []),
    ]
  }
  return [
    paper('个人租赁合同签约模板', contractId, 'CUSTOMER_CONTRACT_STAGE_PERSONAL', stage > 0),
    paper('个人租赁清单签约模板', id, 'CUSTOMER_ORDER_STAGE_PERSONAL', stage > 0),
    ...enterprise('合同', contractId, 'CUSTOMER_CONTRACT'),
    ...enterprise('清单', id, 'CUSTOMER_ORDER'),
  ]
}

function usualPapers(order: LeaseOrder): OrderPdf[] {
  const { id, contractId, status, contractStatus, sourceType, merchantSignSubjectId: subjectId } = order
  const ending = sourceType === ORDER_SOURCE_TYPE.OVERFLOW.value ? '_OVERFLOW' : ''
  const list = { id, pdfTemplate: `CUSTOMER_ORDER${ending}`, subjectId, name: '租赁清单签约模板' }
  const contract = {
    id: contractId,
    pdfTemplate: `CUSTOMER_CONTRACT${ending}`,
    subjectId,
    name: '租赁合同签约模板',
  }
  const write = ({ name, ...paper }: typeof list, electronicSeal: boolean, suffix = '') => ({
    ...paper,
    electronicSeal,
    fileName: `${name}${suffix}.pdf`,
  })
  if (status === 'COMPLETED_SIGN') return [write(list, true), write(contract, true)]

  const isListOpen = ['WAIT_SIGN', 'APPROVE_IN', 'APPROVE_NO_PASS'].includes(status ?? '')
  const isContractOpen = status !== 'CANCEL' && contractStatus !== 'HAVE_SIGN'
  return [...(isListOpen ? [list] : []), ...(isContractOpen ? [contract] : [])].flatMap((paper) => [
    write(paper, false),
    ...(mayBeSealed(order) ? [write(paper, true, withSeal)] : []),
  ])
}

/** Which documents an order offers as it stands, in the order in which they show. */
export function orderPapers(order: LeaseOrder, isOverflow = false): OrderPdf[] {
  if (isOverflow) {
    const fileName = order.overFlowOrderSignFileDesc || '租赁合同签约模板.pdf'
    return [{ id: order.id, pdfTemplate: 'CUSTOMER_ORDER_DRY_LEASE_OVERFLOW', fileName }]
  }
  if (order.stageSigningFlag && order.stageSigning) return stagedPapers(order, stageOf(order) ?? -1)
  return usualPapers(order)
}
