import { downloadFile } from '@/components/business/viewers/files'
import { Button } from '@/kit/Button'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'

const templates = [
  { fileType: 1, ending: '模板文件.pdf' },
  { fileType: 2, ending: '模板文件(可编辑).xlsx' },
]

/** The document to be signed, written anew for each download. */
export function TemplateLinks({ noticeId, word }: { noticeId: HeldId; word: string }) {
  const isStillFocused = useIsStillFocused()
  const { submit } = useSubmit(
    async (fileType: number, fileName: string) => {
      const file = await Apis.performance.confirmFilePreGenerate({ noticeTicketId: noticeId, fileType })
      return { ...file, fileName }
    },
    { onDone: (file) => void (isStillFocused() && downloadFile(file)) },
  )
  return (
    <View style="items-start gap-8">
      {templates.map(({ fileType, ending }) => {
        const fileName = `${word}确认单${ending}`
        return (
          <Button key={fileType} type="flat" hitSlop={4} onPress={() => submit(fileType, fileName)}>
            {fileName}
          </Button>
        )
      })}
    </View>
  )
}
