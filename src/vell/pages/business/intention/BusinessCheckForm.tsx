import { useRef, useState } from 'react'
import { agreedTerms } from '@/components/business/opportunity/formSteps'
import { leaveMoved } from '@/components/business/screen/leaveMoved'
import { useAskIfChanged } from '@/components/business/screen/useAskIfChanged'
import { useCheckHandler } from '@/components/business/screen/useCheckHandler'
import { useLeaveMoved } from '@/components/business/screen/useLeaveMoved'
import { Banner } from '@/kit/Banner'
import type { FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { Apis } from '@/services/apis'
import type { BusinessRecord } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { eventEmitter } from '@/services/events'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { underLoading } from '@/services/underLoading'
import { createRules } from './createRules'
import { IntentionTerms } from './IntentionTerms'
import { loadContract } from './loadForm'
import type { LoadedContract } from './loadForm'
import { recordOf } from './values'
import type { Values } from './values'

type Props = ScreenProps<'/business/check/form'>

const { businessGroup, businessType } = constants.common

/** With a cancelled order its opportunity is lost. */
const isLost = ({ status }: BusinessRecord) => status === 'DEFEAT'

/** Completes the contract of an excavator's order, before it is signed. */
export default function BusinessCheckForm(props: Props) {
  const { id, readOnly } = props.route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { data, phase, refresh } = useRequest(loadContract, { query: { storeId, merchantId, id } })
  useLeaveMoved(!readOnly && data && isLost(data.record) && '订单已取消', props.navigation.goBack)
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
  const askIfChanged = useAskIfChanged(agreedTerms)
  useEvent('refresh:business-form', () => void rules.refresh())

  async function send() {
    await askIfChanged(record, () => Apis.excavator.contract.preEditInfo({ contractId }))
    await Apis.excavator.contract.edit({
      ...recordOf(rules.read()),
      bizGroup: businessGroup.RENTALS,
      bizType: businessType.EXCAVATOR,
      merchantId,
      storeId,
      contractId,
    })
    eventEmitter.emit('refresh:order-detail')
    eventEmitter.emit('refresh:order-list')
    Toast.show('保存成功')
    const sign = await Apis.excavator.contract.preSignCheck({ contractId })
    if (sign?.toastFlag) return Toast.show(sign.toastContent)
    const enter = await Apis.excavator.order.preEnterCheck({ contractId })
    await checkHandler(enter?.window)
    navigation.goBack()
  }

  const followRefusal = leaveMoved({
    load: () => Apis.excavator.contract.preEditInfo({ contractId }),
    fits: (newest) => !isLost(newest),
    leave: navigation.goBack,
  })
  async function save() {
    omega.onEvent('rizad_crm_chance_create_save_ck')
    await rules.flush()
    await form.current?.validate()
    await underLoading(send).catch((error: unknown) => {
      void followRefusal(error)
      throw new Error() // has been told
    })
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
