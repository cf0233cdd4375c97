import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { PressBox } from '@/kit/PressBox'
import { Text } from '@/kit/Text'
import type { NoticePerson } from '@/services/apis/types'
import { devices } from '@/services/devices'
import type { IconComponent } from '@/services/overlays'

type Props = {
  text: ReactNode
  /** Shows what a press does. */
  Icon?: IconComponent
  onPress?: () => unknown
  'aria-label'?: string
  children?: ReactNode
}

/** One line in a notice's head. */
export const NoticeLine = ({ text, Icon, onPress, children, ...props }: Props) => (
  <PressBox
    {...props}
    style={css('row items-center gap-4', onPress ? 'min-height-40' : 'min-height-32')}
    onPress={onPress}
  >
    <Text style={css('text-14 text-2', { flexShrink: 1 })}>{text}</Text>
    {Icon ? <Icon width={16} height={16} style={css(onPress ? 'text-primary' : 'text-3')} /> : null}
    {children}
  </PressBox>
)

type CallProps = { label: string; person?: NoticePerson | null; separator?: string }

/** Somebody to call about a notice; without a number there is nothing to press. */
export function CallLine({ label, person, separator = ' ' }: CallProps) {
  const { personName, phoneNo } = person ?? {}
  const text = `${label}：${personName || '-'}${separator}${phoneNo || '-'}`
  return (
    <NoticeLine
      text={text}
      Icon={IconPhoneFilled}
      aria-label={phoneNo ? `拨打${text}` : undefined}
      onPress={phoneNo ? () => devices.tel(phoneNo) : undefined}
    />
  )
}
