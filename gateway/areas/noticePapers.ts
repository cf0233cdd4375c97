import { Apis } from '@/services/apis'
import { confirmationPaper, confirmationRows, confirmationTitle } from '../business/notices/confirmationPaper'
import { toConfirm } from '../business/notices/confirmNotice'
import { noticeOf } from '../business/notices/noticeRecord'
import { on } from '../endpoints'
import { signedLink, storeDocument } from '../platform/storage'
import { writeWorkbook } from '../platform/workbook'
import { Refusal } from '../refusal'

/** The confirmation to be signed, as a document or as a sheet that may be edited. */
on(Apis.performance.confirmFilePreGenerate, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  const fileType = call.need('fileType')
  const held = toConfirm(notice)
  if (fileType === '1') return confirmationPaper(call, notice, held)
  if (fileType !== '2') throw new Refusal(400, '文件类型不存在')
  const title = confirmationTitle(notice)
  const fileName = `${title}.xlsx`
  const sheet = storeDocument(fileName, writeWorkbook([[title], ...confirmationRows(notice, held)]))
  return { fileName, extension: 'xlsx', url: call.address(signedLink(sheet)) }
})
