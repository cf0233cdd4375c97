import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Input } from '@/kit/Input'
import type { InputProps } from '@/kit/Input'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Sparse } from '@/services/apis/types'
import { useStore } from '@/services/store'
import { useFreight } from './useFreight'
import type { FreightChange, FreightQuery } from './useFreight'

type Props = FreightQuery &
  Omit<InputProps, 'onChange'> & {
    /** Left out, the rules of the user's own merchant hold. */
    merchantRuleConfig?: Sparse<{ standardFreightCost: boolean }> | null
    onChange?: (change: FreightChange) => void
  }

/** The freight that the customer pays: calculated by the server (`freightInputType` 1) or typed (0). */
export function InputLogisticsFee({
  value,
  onChange,
  disabled = false,
  request,
  devices,
  projectId,
  deliveryAddress,
  entryDate,
  inputOnly = false,
  auto,
  merchantRuleConfig,
  ...props
}: Props) {
  const { userExtra } = useStore().state
  const rules = merchantRuleConfig ?? userExtra?.merchantRuleConfigVO
  const report = (change: FreightChange) => onChange?.(change)
  const query = { request, devices, projectId, deliveryAddress, entryDate, inputOnly, disabled, auto }
  const { canCalculate, ask, forget } = useFreight(query, report)
  const isOffered = !disabled && !inputOnly

  return (
    <View>
      <View style="row items-center">
        <Input
          {...props}
          multiline={false}
          keyboardType="decimal-pad"
          containerStyle="flex-1"
          value={value ?? ''}
          placeholder={canCalculate ? '请计算运费' : '请输入运费'}
          disabled={disabled || (rules?.standardFreightCost === true && canCalculate)}
          onChange={(change) => {
            forget()
            report({ value: change.value, data: { freightInputType: 0 } })
          }}
        />
        {isOffered ? (
          <Button
            type="flat"
            hitSlop={12}
            disabled={!canCalculate}
            style={css('ml-12', !canCalculate && 'opacity-0.5')}
            onPress={ask}
          >
            查询运费
          </Button>
        ) : null}
      </View>
      {isOffered && !canCalculate ? (
        <Text style="mt-8 text-12 text-warning">暂不支持运费计算，请联系运营人员查询运费后手动输入</Text>
      ) : null}
    </View>
  )
}
