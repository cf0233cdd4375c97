import dayjs from 'dayjs'
import { Text } from '@/kit/Text'

const help = '请上传清晰图片或PDF文档，图片支持jpg/jpeg/png/gif/bmp格式，单文件大小请控制在10M以内。'

/** How an uploader asks for signed papers. */
export const papersOf = (what: string, maxFiles: number) => ({
  label: `上传${what}文件（最多${maxFiles}个）`,
  helpText: help,
  maxFiles,
})

export const templateHelp = <Text style="text-12 text-warning">请下载合同模板，完成签约后，上传审批</Text>

/** Nobody has signed tomorrow. */
export const signDate = () =>
  ({
    type: 'date',
    required: true,
    placeholder: '请选择年月日',
    beforeDate: dayjs().format('YYYY-MM-DD'),
  }) as const
