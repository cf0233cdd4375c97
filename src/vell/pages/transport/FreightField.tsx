import { useRef } from 'react'
import { Button } from '@/kit/Button'
import { Field } from '@/kit/Field'
import { Input } from '@/kit/Input'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { FreightEstimate } from '@/services/apis/types'
import { FreightSheet } from './FreightSheet'

type Props = {
  value: string
  /** Undefined before the first answer, null when nobody can tell. */
  estimate?: FreightEstimate | null
  isRunning: boolean
  isCooperated: boolean
  onChange: (text: string) => void
}

/** The freight that the logistics company takes: an estimate to be changed, or the fixed price agreed with it. */
export function FreightField({ value, estimate, isRunning, isCooperated, onChange }: Props) {
  const sheet = useRef<ModalHandle>(null)
  const isPending = estimate === undefined
  const isLocked = isPending || isRunning || (estimate !== null && isCooperated)
  const basis = isCooperated ? '元为物流商协议价。' : '元为参考价，以协商结果为准。'
  const help = isPending ? undefined : estimate ? (
    <View style="row wrap items-center">
      <Text style="text-12 text-2">{`运费${estimate.freight ?? 0}${basis}`}</Text>
      <Button type="flat" hitSlop={12} textStyle="text-12" onPress={() => sheet.current?.show()}>
        查看运费明细
      </Button>
    </View>
  ) : (
    '当前承运单暂不支持运费计算，请协商后手动输入'
  )
  return (
    <>
      <Field required label="运费" layout="horizontal" append="元" helpText={help}>
        <Input
          aria-label="运费"
          keyboardType="decimal-pad"
          maxLength={11}
          value={value}
          disabled={isLocked}
          inputStyle={isLocked ? 'text-warning' : undefined}
          placeholder={isPending ? '系统计算运费中...' : '在此输入运费'}
          onChange={({ value: text }) => onChange(text)}
        />
      </Field>
      <FreightSheet ref={sheet} estimate={estimate} />
    </>
  )
}
