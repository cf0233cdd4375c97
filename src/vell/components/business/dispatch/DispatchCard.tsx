import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconLocationFilled } from '@/kit/icons/IconLocationFilled'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { LabelValueList } from '@/kit/LabelValueList'
import type { LabelValueProps } from '@/kit/LabelValue'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { labelOf, LOGISTICS_METHODS_EXCAVATOR } from '@/services/constants'
import { devices } from '@/services/devices'

export const methodRow = (method?: number | null): LabelValueProps => ({
  label: '物流方式',
  value: labelOf(LOGISTICS_METHODS_EXCAVATOR, method) ?? '',
})

/** A person; a press on the row calls him. */
export const personRow = (label: string, name?: string | null, phone?: string | null): LabelValueProps => ({
  label,
  value: (name || phone) && (
    <View style="row items-center gap-4">
      <Text>{`${name || '-'} ${phone || '-'}`}</Text>
      {phone ? <IconPhoneFilled width={16} height={16} style={css('text-primary')} /> : null}
    </View>
  ),
  onPress: phone ? () => devices.tel(phone) : undefined,
})

type Props = {
  title?: ReactNode
  address?: string | null
  rows: (LabelValueProps | false)[]
  style?: StylePart
}

/** A notice over its dispatch: where it is, and what was agreed. */
export const DispatchCard = ({ title, address, rows, style }: Props) => (
  <Card style={css('gap-12', style)}>
    <View style="row items-start">
      <IconLocationFilled width={20} height={20} style={css('text-primary mr-8 mt-2')} />
      <View style="flex-1 gap-4">
        <Text style="text-16 text-500">{title || '-'}</Text>
        {address ? <Text style="text-12 text-2">{address}</Text> : null}
      </View>
    </View>
    <Separator />
    <LabelValueList data={rows} labelWidth={120} />
  </Card>
)
