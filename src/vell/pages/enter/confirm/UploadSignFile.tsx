import { useState } from 'react'
import { excavatorFiles } from '@/components/business/notice/confirmFiles'
import { kindOf, noticeKinds } from '@/components/business/notice/noticeKinds'
import type { NoticeKind } from '@/components/business/notice/noticeKinds'
import { papersHelp } from '@/components/business/order/SignChoice'
import { AttachmentViewer } from '@/components/business/viewers/AttachmentViewer'
import { Button } from '@/kit/Button'
import { Form } from '@/kit/form/Form'
import type { FormField } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { FileRecord } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'

type Values = { files?: FileRecord[] }

const fieldsFor = (kind: NoticeKind, papers: FileRecord[]): FormField<Values>[] => [
  { type: 'group' },
  {
    type: 'custom',
    label: <Text style="text-14">单据文件</Text>,
    children: (
      <View style="gap-4">
        {excavatorFiles(kind, papers).map(({ title }, index) => (
          <Text key={index} style="text-16">
            {title}
          </Text>
        ))}
      </View>
    ),
    append: papers.length ? (
      <Button type="flat" hitSlop={12} onPress={() => AttachmentViewer.open({ value: papers, index: 0 })}>
        下载
      </Button>
    ) : null,
    helpText: (
      <Text style="text-12 text-warning">
        {`${noticeKinds[kind].word}确认单，与客户线下签字盖章后，上传审批`}
      </Text>
    ),
  },
  {
    name: 'files',
    label: '上传单据文件',
    type: 'uploader',
    required: true,
    maxFiles: 1,
    fileTypes: ['pdf'],
    helpText: papersHelp,
  },
]

/** Hands in the confirmation that both sides have signed on paper. */
export default function UploadSignFile({ navigation, route }: ScreenProps<'/enter/upload-sign-file'>) {
  const { noticeId, noticeType, deviceInstanceIds, confirmOrderFileList } = route.params ?? {}
  const kind = kindOf(noticeType)
  const [fields] = useState(() => fieldsFor(kind, listOf(confirmOrderFileList)))
  const { uploadSignedFile } = Apis.excavator[kind === 'EXIT_NOTICE' ? 'exit' : 'enter']
  const { submit } = useSubmit(
    (values: Values) =>
      uploadSignedFile({ ...values, deviceInstanceIds: listOf(deviceInstanceIds), noticeId }),
    {
      success: '提交成功',
      events: ['ENTER_NOTICE_DETAIL_REFRESH'],
      onDone() {
        navigation.goBack()
        eventEmitter.emit('navigate:upload-success')
      },
    },
  )
  return (
    <Page>
      <Header />
      <Form<Values> fields={fields} submitText="确认" onSubmit={({ values }) => submit(values)} />
    </Page>
  )
}
