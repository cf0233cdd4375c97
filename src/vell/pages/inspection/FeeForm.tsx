import { useState } from 'react'
import { CascadingPicker } from '@/components/business/fields/CascadingPicker'
import { feeRefusal } from '@/components/business/inspection/feeRules'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Field } from '@/kit/Field'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useRequest } from '@/kit/hooks/useRequest'
import { Input } from '@/kit/Input'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'

type Fee = { additionType?: Id; amount: string; remark: string }

/** Takes one additional fee for a machine that is being inspected and hands it to the opener. */
export default function FeeForm({ navigation, route }: ScreenProps<'/inspection/fee-form'>) {
  const { deviceName, deviceNumber, from = 'NATIVE' } = route.params ?? {}
  const types = useRequest(Apis.inspection.enter.getFeeType)
  const [fee, setFee] = useState<Fee>({ amount: '', remark: '' })
  const change = (part: Partial<Fee>) => setFee((held) => ({ ...held, ...part }))

  const guarded = useSingleFlight()
  const submit = () =>
    guarded(() => {
      const refusal = feeRefusal(fee)
      if (refusal) throw new Error(refusal)
      if (from === 'NATIVE') eventEmitter.emit('INSPECTION_ADD_FEE', fee)
      if (from === 'H5') eventEmitter.emit('H5_INSPECTION_ADD_FEE', fee)
      navigation.goBack()
    })

  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Banner>{`您正在为${deviceName ?? ''}（设备编号${deviceNumber ?? ''}）添加附加费用`}</Banner>
        <Card style="gap-12">
          <Field required label="费用项" layout="horizontal">
            <CascadingPicker
              value={fee.additionType}
              options={listOf(types.data)}
              source={types}
              labelKey="feeTypeDesc"
              valueKey="feeType"
              onChange={({ value }) => change({ additionType: value as Id | undefined })}
            />
          </Field>
          <Separator />
          <Field required label="金额" layout="horizontal" append="元">
            <Input
              value={fee.amount}
              placeholder="请输入"
              keyboardType="decimal-pad"
              onChange={({ value }) => change({ amount: value })}
            />
          </Field>
        </Card>
        <Card>
          <Field required label="费用说明">
            <Input
              value={fee.remark}
              placeholder="请填写随机附件、特殊情况说明"
              maxLength={50}
              multiline
              countable
              clearable={false}
              style="height-72"
              onChange={({ value }) => change({ remark: value })}
            />
          </Field>
        </Card>
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={submit}>
          确认提交
        </Button>
      </Footer>
    </Page>
  )
}
