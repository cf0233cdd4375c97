import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { skuOf } from '@/components/business/machine/skuOf'
import { Form } from '@/kit/form/Form'
import type { FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import { constants } from '@/services/constants'
import type { ScreenProps } from '@/services/routes'
import { termFields } from './termFields'
import { changesAfter, firstSkuOf, lineOfTerms, startOfTerms } from './terms'
import type { Terms } from './terms'

const excavators = {
  bizGroupCode: constants.common.businessGroup.RENTALS,
  bizTypeCode: constants.common.businessType.EXCAVATOR,
}

/** One excavator that a customer wants, with the terms of its lease. */
export default function DeviceFormExcavator({ navigation, route }: ScreenProps<'/device/form'>) {
  const { spu, defaultValue, leasingModel, eventType, index, readOnly } = route.params ?? {}
  const { categoryId, categoryName } = route.params ?? {}
  const form = useRef<FormHandle<Terms>>(null)
  const [start] = useState(() => startOfTerms(spu, defaultValue, leasingModel))
  const [outsource, setOutsource] = useState(start.outsource)
  const sku = skuOf(start.spuMapping)
  const answer = useAnswer(navigation)
  const isLocked = Boolean(readOnly) || !eventType

  const machines = useRequest(Apis.device.getDeviceBySkuIdAndMerchantId, {
    query: { ...excavators, skuId: sku?.skuId, coordination: outsource },
    manual: isLocked,
  })
  const { data, phase } = machines
  const offer = useEffectEvent(() =>
    form.current?.setConfigs({ preDeviceInstanceSN: { options: data, source: machines } }),
  )
  useEffect(() => offer(), [data, phase])

  const save = (values: Terms) => {
    const category = {
      categoryId: categoryId ?? values.categoryId,
      categoryName: categoryName ?? values.categoryName,
    }
    if (eventType) answer(eventType, { index, value: lineOfTerms({ ...values, ...category }) })
  }

  const name = sku?.skuName || firstSkuOf(spu)?.machineType || start.spuName
  return (
    <Page>
      <Header title={isLocked ? '设备详情' : name || '租赁设备信息'} />
      <Form<Terms>
        ref={form}
        fields={termFields(start)}
        initialValues={start}
        disabled={isLocked}
        submitText="保存"
        onValuesChange={({ name, values, item }) => {
          if (name === 'outsource') setOutsource(values.outsource)
          form.current?.setValues(changesAfter(name, values, item as object | undefined))
        }}
        onSubmit={isLocked ? undefined : ({ values }) => save(values)}
      />
    </Page>
  )
}
