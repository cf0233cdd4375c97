import type { NoticeKind } from '@/components/business/notice/noticeKinds'
import type { FieldDescriptor } from '@/kit/form/types'
import type { Times } from './times'

/** The time that the merchant's rules are about, and the field under which the server's remark on it stands. */
export const timeFields = {
  ENTER_NOTICE: {
    name: 'enterSiteTime',
    label: '预期进场时间',
    prompt: '请选择新的进场时间',
    remarked: 'enterSiteTime',
  },
  EXIT_NOTICE: {
    name: 'releaseTime',
    label: '预计退租时间',
    prompt: '请选择新的退租时间',
    remarked: 'exitSiteTime',
  },
} as const

export function fieldsFor(kind: NoticeKind, earliest: Date): FieldDescriptor<Times>[] {
  const { name, label, prompt } = timeFields[kind]
  const time = {
    type: 'pickerDateTime',
    required: true,
    placeholder: '请选择',
    afterDate: earliest,
    defaultDate: earliest,
  } as const
  return [
    { type: 'group' },
    { ...time, name, label, renderLabel: prompt, minuteInterval: 30 },
    ...(kind === 'EXIT_NOTICE'
      ? [{ ...time, name: 'exitSiteTime', label: '请选择新的离场时间' } as const]
      : []),
  ]
}
