import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Title } from '@/kit/Title'
import { useConfirmFile } from './useConfirmFile'
import type { ConfirmFileOptions } from './useConfirmFile'

/** Offers the document to be signed, as long as the notice may be signed. */
export function ConfirmFile({ style, ...options }: ConfirmFileOptions & { style?: StylePart }) {
  const { showConfirmFile, exportConfirmFile } = useConfirmFile(options)
  if (!showConfirmFile) return null
  return (
    <Card style={css('row items-center justify-between', style)}>
      <Title>确认单模板文件</Title>
      <Button type="flat" hitSlop={12} onPress={exportConfirmFile}>
        查看
      </Button>
    </Card>
  )
}
