import { Button } from '@/kit/Button'
import { Field } from '@/kit/Field'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { AttachmentViewer } from '../viewers/AttachmentViewer'
import type { FormItemProps } from '../fields/FormItem'

/** The template to sign, to look at and to download. */
export function FormContractTemplate({ fieldProps, disabled, value }: FormItemProps<FileRecord[]>) {
  const files = listOf(value)
  return (
    <Field {...fieldProps}>
      {/* The row has its place before the template is loaded. */}
      <View style="row items-center justify-between min-height-24">
        {files.length ? (
          <>
            <Text style="flex-1 text-16">合同模板.PDF</Text>
            <Button
              type="flat"
              disabled={disabled}
              hitSlop={12}
              onPress={() => AttachmentViewer.open({ value: files })}
            >
              下载合同模板
            </Button>
          </>
        ) : null}
      </View>
    </Field>
  )
}
