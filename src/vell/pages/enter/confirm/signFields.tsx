import type { ReactNode } from 'react'
import type { FormField } from '@/kit/form/types'
import { Text } from '@/kit/Text'
import type { FileRecord, NoticePerson } from '@/services/apis/types'
import { dateUtil, formatTime } from '@/services/dates'

export const [ONLINE, ON_PAPER, NOT_AT_ALL] = [1, 2, 3]
export const [BY_SMS, BY_LINK] = [0, 1]
const TIME = 'YYYY-MM-DD HH:mm:ss'

export type Signing = {
  leaseTime?: string
  confirmType?: number
  confirmWay?: number
  /** The phone of who gets the SMS. */
  authorizer?: string
  files?: FileRecord[]
  confirmSubType?: number
  remark?: string
}

export function submitTextOf({ confirmType, confirmWay }: Signing) {
  if (confirmType !== ONLINE) return '确认保存'
  return confirmWay === BY_SMS ? '发送' : confirmWay === BY_LINK ? '分享' : '确认保存'
}

/** The time as the server writes it; undefined when the text is no time. */
export const timeIn = (text?: string | null) => formatTime(text, TIME)

type Options = {
  isExit: boolean
  /** There is a time of the lease to show. */
  hasLeaseTime: boolean
  canUpdateLeaseTime: boolean
  templates: ReactNode
  /** Who may sign. */
  loadPeople: () => Promise<NoticePerson[]>
}

export function signFields(options: Options): FormField<Signing>[] {
  const { isExit, hasLeaseTime, canUpdateLeaseTime, templates, loadPeople } = options
  const when =
    (type: number) =>
    ({ values }: { values: Signing }) =>
      values.confirmType === type
  return [
    { type: 'group' },
    {
      name: 'leaseTime',
      label: isExit ? '退租时间' : '起租时间',
      type: 'date',
      mode: 'minute',
      format: TIME,
      required: true,
      placeholder: '请选择',
      disabled: !canUpdateLeaseTime,
      defaultDate: dateUtil.nowAsHalfHour(),
      afterDate: '2020-01-01 00:00:00',
      beforeDate: '2077-12-31 23:59:59',
      visible: hasLeaseTime,
    },
    {
      name: 'confirmType',
      label: '签署方式',
      type: 'selector',
      appearance: 'button',
      columns: 3,
      required: true,
      options: [
        { label: '在线签', value: ONLINE },
        { label: '线下签', value: ON_PAPER },
        { label: '无需签署', value: NOT_AT_ALL },
      ],
    },
    {
      type: 'custom',
      label: <Text style="text-14">模板</Text>,
      children: templates,
      visible: when(ON_PAPER),
    },
    {
      name: 'confirmWay',
      label: '发起方式',
      type: 'selector',
      appearance: 'button',
      columns: 2,
      required: true,
      clearByNames: ['confirmType'],
      options: [
        { label: '发送系统短信', value: BY_SMS },
        { label: '分享链接', value: BY_LINK },
      ],
      visible: when(ONLINE),
    },
    {
      name: 'authorizer',
      label: '选择签署人',
      type: 'picker',
      request: loadPeople,
      labelKey: 'personName',
      valueKey: 'phoneNo',
      required: true,
      placeholder: '请选择',
      clearByNames: ['confirmType'],
      helpText: '系统发送短信给接收人，在小程序确认签署',
      visible: ({ values }) => values.confirmType === ONLINE && values.confirmWay === BY_SMS,
    },
    {
      name: 'files',
      label: '上传单据',
      type: 'uploader',
      maxFiles: 9,
      fileTypes: ['pdf', 'doc', 'docx', 'xls', 'xlsx'],
      required: true,
      clearByNames: ['confirmType'],
      helpText: '（1-9个，支持jpg/png/pdf/doc等） ',
      visible: when(ON_PAPER),
    },
    {
      name: 'confirmSubType',
      label: '无需签署类型',
      type: 'picker',
      required: true,
      placeholder: '请选择',
      clearByNames: ['confirmType'],
      options: [
        { label: '款项结清', value: 1 },
        { label: '其他', value: 2 },
      ],
      visible: when(NOT_AT_ALL),
    },
    {
      name: 'remark',
      label: '无需签署情况说明',
      multiline: true,
      countable: true,
      maxLength: 50,
      placeholder: '请对不用签情况进行说明（50字内）',
      clearByNames: ['confirmType'],
      visible: when(NOT_AT_ALL),
    },
  ]
}
