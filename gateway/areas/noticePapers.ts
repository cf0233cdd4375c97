import { Apis } from '@/services/apis'
import { noticeOf, partiesOf, requirementsOf } from '../business/noticeRecord'
import { on } from '../endpoints'
import { writePaper } from '../platform/papers'
import { signedLink, storeDocument } from '../platform/storage'
import { writeWorkbook } from '../platform/workbook'
import { Refusal } from '../refusal'
import { machines } from '../seed/machines'
import { models } from '../seed/models'
import type { Notice } from '../seed/notices'
import { minuteOf } from '../time'

/** What the customer is to confirm, line by line. */
function rowsOf(notice: Notice): string[][] {
  const { project, order } = partiesOf(notice)
  const { machineIds } = notice
  return [
    ['工程名称', project.name],
    ['订单编号', `DD${order.id}`],
    [notice.kind === 'ENTER_NOTICE' ? '进场时间' : '退租时间', minuteOf(notice.time)],
    ...requirementsOf(notice).map(({ customerSellItemName, count }) => [customerSellItemName, `${count}台`]),
    ...machineIds.map((id) => {
      const { modelId, selfNo } = machines.get(id)
      return [models.get(modelId).name, selfNo]
    }),
  ]
}

/** The confirmation to be signed, as a document or as a sheet that may be edited. */
on(Apis.performance.confirmFilePreGenerate, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  const fileType = call.need('fileType')
  const title = notice.kind === 'ENTER_NOTICE' ? '进场确认单' : '退场确认单'
  const rows = rowsOf(notice)
  if (fileType === '1') {
    const fileName = `${notice.id}.pdf`
    const document = writePaper(title, { lines: rows.map((cells) => cells.join('：')) })
    return { fileName, extension: 'pdf', url: call.address(signedLink(storeDocument(fileName, document))) }
  }
  if (fileType !== '2') throw new Refusal(400, '文件类型不存在')
  const fileName = `${notice.id}.xlsx`
  const sheet = storeDocument(fileName, writeWorkbook([[title], ...rows]))
  return { fileName, extension: 'xlsx', url: call.address(signedLink(sheet)) }
})
