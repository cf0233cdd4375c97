import dayjs from 'dayjs'
import { useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import '@/components/business/fieldTypes/formItems'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Form } from '@/kit/form/Form'
import type { FormField, FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { useUploader } from '@/kit/hooks/useUploader'
import { IconCamera } from '@/kit/icons/IconCamera'
import { Image } from '@/kit/Image'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { Apis } from '@/services/apis'
import type { FileRecord } from '@/services/apis/types'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { sentOf, startOf, termFields } from './letter'
import type { Letter } from './letter'

const fieldsFrom = (firstDay: Date): FormField<Letter>[] => [
  { type: 'group' },
  ...termFields,
  { name: 'effectiveDate', label: '生效开始日期', type: 'date', required: true, afterDate: firstDay },
  { type: 'group' },
]

/** Hands in the letter that the company has signed. */
export default function UploadAuthFile({ navigation, route }: ScreenProps<'/enterprise-auth/upload'>) {
  const { customer, enterprise } = route.params ?? {}
  const form = useRef<FormHandle<Letter>>(null)
  const [files, setFiles] = useState<FileRecord[]>([])
  const { onAddPress, onFilePress } = useUploader({
    value: files,
    sources: ['photo', 'camera'],
    replaceable: true,
    onChange: ({ value }) => setFiles(value),
  })
  const { submit } = useSubmit(
    () =>
      Apis.customer.uploadAuthorizationLetter({
        ...sentOf(form.current!.getValues()),
        authorityLetterFiles: files.map(({ extension, fileName, url }) => ({ extension, fileName, url })),
      }),
    {
      validate: () => form.current?.validate(),
      success: '提交成功，2-3个工作日内完成审核',
      events: ['refresh:customer-detail'],
      onDone: () => navigation.goBack(),
      onFail: () => Toast.show('上传授权书失败'),
    },
  )
  const [file] = files

  return (
    <Page>
      <Header />
      <Form<Letter>
        ref={form}
        fields={fieldsFrom(dayjs().subtract(1, 'month').startOf('day').toDate())}
        initialValues={startOf(customer, enterprise)}
        prepend={
          <Card style="gap-12">
            <Title>上传签署文件</Title>
            <Text style="text-12 text-2">
              可上传授权书复印件或照片，要求可看清被授权人姓名、电话、身份证号码
            </Text>
            <Button
              type="flat"
              aria-label={file ? '更换签署文件' : '上传签署文件'}
              style="width-100% height-180 rounded-8 bg-fill-1 overflow-hidden"
              onPress={() => (file ? onFilePress(file) : onAddPress())}
            >
              {file ? (
                <Image source={file} resizeMode="cover" containerStyle="width-100%" style="height-180" />
              ) : (
                <IconCamera width={32} height={32} style={css('text-3')} />
              )}
            </Button>
          </Card>
        }
        footer={
          <Footer>
            <Button size="xxl" onPress={() => (file ? submit() : Toast.show('请上传签署文件'))}>
              提交
            </Button>
          </Footer>
        }
      />
    </Page>
  )
}
