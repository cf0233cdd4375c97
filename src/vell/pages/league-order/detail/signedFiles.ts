import type { LeaseOrder, OrderFile } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

const named = (files: OrderFile[], name: string, tips: string) =>
  files.map((file) => ({
    ...file,
    fileName: `${name}.${file.extension?.toLowerCase() || 'pdf'}`,
    pdfFile: { tips },
  }))

/** What both parties have signed, each paper with when that was. */
export const signedFiles = (order: LeaseOrder) => [
  ...named(
    listOf(order.orderAttachmentList),
    '订单附件',
    `您与承租方于 ${order.signDate ?? '-'}，完成租赁订单的签署。`,
  ),
  ...named(
    listOf(order.contractAttachmentList),
    '合同附件',
    `您与承租方于 ${order.contractSignDate ?? '-'}，完成租赁合同的签署。`,
  ),
]
