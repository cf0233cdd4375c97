import { useRef, useState } from 'react'
import { useCheckHandler } from '@/components/business/hooks/useCheckHandler'
import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import { Banner } from '@/kit/Banner'
import type { FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useEvents } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Apis } from '@/services/apis'
import { constants } from '@/services/constants'
import { eventEmitter } from '@/services/events'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { underLoading } from '@/services/underLoading'
import { createRules } from './createRules'
import { IntentionTerms } from './IntentionTerms'
import { loadContract } from './loadForm'
import type { LoadedContract } from './loadForm'
import { recordOf } from './values'
import type { Values } from './values'

type Props = ScreenProps<'/business/check/form'>

const { businessGroup, businessType } = constants.common

function tellOrder() {
  timeLockStore.markAllStale()
  eventEmitter.emit('refresh:order-detail')
  eventEmitter.emit('refresh:order-list')
}

/** Completes the contract of an excavator's order, before it is signed. */
export default function BusinessCheckForm(props: Props) {
  const { id, readOnly } = props.route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { data, phase, refresh } = useRequest(loadContract, { query: { storeId, merchantId, id } })
  useFocus(() => omega.onEvent('rizad_crm_business_form_sw', { type: 'edit' }))

  return (
    <Page>
      <Header title={readOnly ? '意向详情信息' : '编辑合同'} />
      <Banner type="warning" noIcon>
        在意向阶段已提交确认的信息，不能再修改
      </Banner>
      {data ? (
        <LoadedForm {...props} loaded={data} />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}

function LoadedForm({ navigation, route, loaded }: Props & { loaded: LoadedContract }) {
  const { id: contractId, readOnly } = route.params ?? {}
  const { description, record, owner, start } = loaded
  const { merchantId, storeId } = owner
  const form = useRef<FormHandle<Values>>(null)
  const [rules] = useState(() => createRules(owner, start))
  const { checkHandler } = useCheckHandler()
  const checkOpen = useOpenCheck()
  useEvents(['refresh:business-form', 'refresh:business-form-sign-subject'], () => void rules.refresh())

  async function send() {
    await Apis.excavator.contract
      .edit({
        ...recordOf(rules.read()),
        bizGroup: businessGroup.RENTALS,
        bizType: businessType.EXCAVATOR,
        merchantId,
        storeId,
        contractId,
      })
      .finally(tellOrder)
    Toast.show('保存成功')
    const sign = await Apis.excavator.contract.preSignCheck({ contractId })
    if (sign?.toastFlag) return Toast.show(sign.toastContent)
    const enter = await Apis.excavator.order.preEnterCheck({ contractId })
    checkOpen()
    await checkHandler(enter?.window, true)
    navigation.goBack()
  }

  async function save() {
    omega.onEvent('rizad_crm_chance_create_save_ck')
    await rules.flush()
    await form.current?.validate()
    await underLoading(send)
  }

  return (
    <IntentionTerms
      ref={form}
      description={description}
      rules={rules}
      record={record}
      params={{ id: contractId, readOnly }}
      buttons={[{ children: '保存', onPress: save }]}
    />
  )
}
