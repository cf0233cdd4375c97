import type { RefObject } from 'react'
import { answerAdvisory } from '@/components/business/opportunity/answerAdvisory'
import { leaveForm, tellingOthers, tellOthers } from '@/components/business/opportunity/formSteps'
import { useSaving } from '@/components/business/opportunity/useSaving'
import { useCheckHandler } from '@/components/business/hooks/useCheckHandler'
import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import type { FormHandle } from '@/kit/form/types'
import { openAlert, openConfirm } from '@/kit/overlays/dialogs'
import { Apis } from '@/services/apis'
import type { BusinessRecord, HeldId } from '@/services/apis/types'
import { beginAnew } from '@/services/context'
import { constants } from '@/services/constants'
import { Farm } from '@/services/farm'
import { numberOf } from '@/services/numberOf'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import type { FormRules } from './createRules'
import type { Owner } from './questions'
import { recordOf } from './values'
import type { Values } from './values'

type Options = ScreenProps<'/business/form'> & {
  form: RefObject<FormHandle<Values> | null>
  rules: FormRules
  owner: Owner
  record: BusinessRecord
}

const { businessGroup, businessType } = constants.common
const codes = { bizGroup: businessGroup.RENTALS, bizType: businessType.EXCAVATOR }

/** The customer's data lack something, but the order may still be made. */
const INCOMPLETE_CUSTOMER = 4

/** What the buttons under an intention do. Each stops silently when the user has to look at something first. */
export function useActions({ navigation, route, form, rules, owner, record }: Options) {
  const { id, isCopy, fromClue } = route.params ?? {}
  const { merchantId, storeId } = owner
  const { checkHandler } = useCheckHandler()
  const checkOpen = useOpenCheck()

  const send = useSaving({
    id,
    isCopy,
    add: (sent) => Apis.business.add({ ...sent, bizGroup: 'RENTALS', bizType: 'EXCAVATOR' }),
    copy: (sent) => Apis.business.copy({ ...sent, ...codes }),
    save: (sent) => Apis.business.save({ ...sent, ...codes }),
  })

  async function save() {
    const values = rules.read()
    const saved = await send({ ...recordOf(values), merchantId, storeId })
    tellOthers()
    checkOpen()
    const lines = values.devices
    await answerAdvisory(saved.reply, { lines, setLines: rules.setLines, checkHandler, marksFirst: true })
    checkOpen()
    return saved.id
  }

  function showOrders(orderId: HeldId) {
    Farm.plant({ key: 'vell_app_order_evt_create_success', method: 'success', params: { orderId } })
    tellOthers()
    beginAnew(navigation, { name: '/order/list@excavator' })
    Toast.show('订单创建成功')
  }

  async function createOrder() {
    const { contactPersonName, contactPersonPhone } =
      (await Apis.leagueOrder.getCreateOrderPreInfo({ id: record.id }))?.subject?.lessor ?? {}
    checkOpen()
    Farm.plant({ key: 'vell_app_order_evt_create', method: 'fetch' })
    const reply = await Apis.leagueOrder.createOrder({
      id: record.id,
      lessorContactPersonName: contactPersonName ?? '',
      lessorContactPersonPhone: contactPersonPhone ?? '',
    })
    if (reply?.toastFlag) {
      await openAlert({ title: reply.toastContent, confirmText: '我明白了' })
      return
    }
    showOrders(reply?.orderId)
  }

  return {
    async save() {
      await rules.flush()
      await tellingOthers(async () => {
        omega.onEvent('rizad_crm_chance_create_save_ck')
        await save()
        leaveForm(navigation, { isCopy, fromClue })
        Toast.show('保存成功')
      })
    },

    async submit() {
      await rules.flush()
      await form.current?.validate()
      const isSure = await openConfirm({
        title: '提交审批',
        text: '该销售意向需审批，是否确认提交审批',
      })
      if (!isSure) return
      await tellingOthers(async () => {
        await Apis.business.approve({ id: await save() })
        tellOthers()
        navigation.goBack()
        Toast.show('提交审批成功')
      })
    },

    createOrder: () =>
      tellingOthers(async () => {
        const check = await Apis.business.createOrderPreCheck({ id: record.id })
        checkOpen()
        if (numberOf(check?.toastType) !== INCOMPLETE_CUSTOMER) return createOrder()
        // Closing the dialog also answers false, so only the cancel button itself sets this.
        let goesOn = false
        const completes = await openConfirm({
          title: '客户信息不完善',
          text: check?.toast,
          confirmText: '完善客户信息',
          cancelText: '继续创建',
          onCancel: () => void (goesOn = true),
        })
        if (goesOn) return createOrder()
        if (!completes) return
        const customer = await Apis.customer.get({ id: record.customerId })
        navigation.navigate('/customer/form', { ...customer })
      }),

    complete: () => navigation.push('/business/form', { id: record.id }),
  }
}
