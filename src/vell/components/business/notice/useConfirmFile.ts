import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { HeldId, NoticeTicket } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import { kindOf, noticeKinds } from './noticeKinds'

const [PDF, EXCEL] = [1, 2]

export type ConfirmFileOptions = Pick<NoticeTicket, 'ops' | 'noticeType'> & { noticeId: HeldId }

/** The document that the customer is to sign, written for one notice: to print, and to change before that. */
export function useConfirmFile({ ops, noticeId, noticeType }: ConfirmFileOptions) {
  const title = `${noticeKinds[kindOf(noticeType)].word}确认单模板文件`
  const write = (fileType: number) =>
    Apis.performance.confirmFilePreGenerate({ noticeTicketId: noticeId, fileType })

  const isStillFocused = useIsStillFocused()
  const { submit } = useSubmit(
    async () => {
      const pdf = await write(PDF)
      return { pdf, excel: await write(EXCEL) }
    },
    {
      onDone: ({ pdf, excel }) =>
        isStillFocused() &&
        void navigate('/file-viewer', {
          value: [{ ...pdf, fileName: `${title}.pdf`, source: () => write(PDF) }],
          extraDownloads: [
            {
              ...excel,
              fileName: `${title}(可编辑).xlsx`,
              source: () => write(EXCEL),
              children: '下载 Excel',
              buttonType: 'primary',
            },
          ],
          downloadButtonText: '下载 PDF',
        }),
    },
  )
  return { showConfirmFile: listOf(ops).includes('OP_SIGN_NOTICE'), exportConfirmFile: () => submit() }
}
