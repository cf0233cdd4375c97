import { useEffect, useRef } from 'react'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Form } from '@/kit/form/Form'
import type { FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconDelete } from '@/kit/icons/IconDelete'
import { Modal } from '@/kit/overlays/packageModal'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import type { DemandLine } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { typeOf } from './cart'
import { lineFields } from './lineFields'
import { isBinding, lineOf, startOf, withRange } from './lineRules'

/** One type of machine that a customer wants: how many, which models, and for an opportunity at what price. */
export default function DeviceForm({ navigation, route }: ScreenProps<'/device/form'>) {
  const { spu, defaultValue, projectId, isBusiness = false } = route.params ?? {}
  const type = spu ?? typeOf(null, defaultValue ?? {})
  const form = useRef<FormHandle<DemandLine>>(null)
  const {
    data: range,
    phase,
    refresh,
  } = useRequest(Apis.business.getSpuStdPrice, {
    query: { projectId, spuId: type.id },
    manual: !isBusiness,
    isLoading: true,
  })
  const answer = useAnswer(navigation)
  const guarded = useSingleFlight()

  useEffect(
    function offerStorePrices() {
      if (range) form.current?.setValues(withRange(form.current.getValues(), range))
    },
    [range],
  )

  const save = () =>
    guarded(async () => {
      const { validate, getValues } = form.current!
      let checked
      try {
        checked = await validate()
      } catch (failure) {
        if (!isBusiness || isBinding(getValues().price)) throw failure
        // Staff may confirm a price outside the store's range; the other fields still have to be valid.
        checked = await validate(['num', 'leasingDays', 'models'])
        await Modal.confirm({
          title: '当前价格不符合门店价格要求，请确认填写无误',
          confirmText: '确认无误',
        })
      }
      answer('change:device-form', { value: lineOf(type, checked.values) })
    })

  const remove = () =>
    guarded(async () => {
      await Modal.confirm({ title: '确认删除该设备信息？' })
      answer('change:device-form', { value: { spuId: type.id, num: 0 } })
    })

  return (
    <Page>
      <Header title={type.name || '租赁设备信息'} />
      <Form
        ref={form}
        fields={lineFields(type, isBusiness)}
        initialValues={startOf(type, defaultValue, isBusiness)}
        prepend={
          phase === 'failed' ? (
            <RetryBanner action="重新加载" retry={refresh}>
              门店定价加载失败
            </RetryBanner>
          ) : null
        }
        footer={
          <Footer style="row">
            <Button size="xxl" disabled={phase === 'loading'} onPress={save}>
              保存
            </Button>
          </Footer>
        }
      >
        {defaultValue ? (
          <Button
            type="flat"
            style="height-44 mt-12"
            textStyle="text-danger"
            IconLeft={IconDelete}
            onPress={remove}
          >
            删除设备信息
          </Button>
        ) : null}
      </Form>
    </Page>
  )
}
