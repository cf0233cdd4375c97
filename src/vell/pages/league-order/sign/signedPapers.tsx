import { papersHelp } from '@/components/business/order/SignChoice'
import { Text } from '@/kit/Text'
import { todayText } from '@/services/dates'

/** How an uploader asks for signed papers. */
export const papersOf = (what: string, maxFiles: number) => ({
  label: `上传${what}文件（最多${maxFiles}个）`,
  helpText: papersHelp,
  maxFiles,
})

export const templateHelp = <Text style="text-12 text-warning">请下载合同模板，完成签约后，上传审批</Text>

/** The field for the day of signing, which cannot be in the future. */
export const signDate = {
  type: 'date',
  required: true,
  placeholder: '请选择年月日',
  beforeDate: todayText,
} as const
