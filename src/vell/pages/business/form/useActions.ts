import { useRef } from 'react'
import type { RefObject } from 'react'
import { answerAdvisory } from '@/components/business/opportunity/answerAdvisory'
import { leaveForm, tellingOthers, tellOthers } from '@/components/business/opportunity/formSteps'
import { useSaving } from '@/components/business/opportunity/useSaving'
import { useCheckHandler } from '@/components/business/hooks/useCheckHandler'
import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import type { SchemaFormHandle } from '@/kit/form/types'
import { useEvent } from '@/kit/hooks/useEvent'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { openConfirm } from '@/kit/overlays/dialogs'
import { Apis } from '@/services/apis'
import type { BusinessRecord, Id, RefitType } from '@/services/apis/types'
import { showFailure, Toast } from '@/services/overlays'
import { omega } from '@/services/omega'
import { isLostCall } from '@/services/request/failure'
import type { ScreenProps } from '@/services/routes'
import { isLocked } from './buttons'
import type { FormRules } from './createRules'
import type { Owner } from './inquiries'
import { shortageIn } from './rules'
import { recordOf } from './values'
import type { Values } from './values'

type Options = ScreenProps<'/business/form'> & {
  form: RefObject<SchemaFormHandle<Values> | null>
  rules: FormRules
  owner: Owner
  record: BusinessRecord
  /** The refit prices of the opportunity that is copied. */
  modelPrices?: RefitType[]
}

/** What the buttons under the form do. Each stops silently when the user has to look at something first. */
export function useActions({ navigation, route, form, rules, owner, record, modelPrices }: Options) {
  const { id, isCopy, fromClue } = route.params ?? {}
  const { merchantId, storeId } = owner
  const { checkHandler } = useCheckHandler()
  const checkOpen = useOpenCheck()
  const leaveSubmitted = () => {
    tellOthers()
    navigation.goBack()
  }
  const guarded = useSingleFlight()
  const refitPrices = useRef(modelPrices?.length ? modelPrices : undefined)
  useEvent('modify:price:data', (pendingPrices) => {
    // Several opportunity forms may be open: only the one right below the price screen takes the prices.
    if (navigation.getState()?.routes.at(-2)?.key !== route.key) return
    refitPrices.current = pendingPrices
    form.current?.setFieldsConfig({ modifyPrice: { pendingPrices } })
  })

  const send = useSaving({
    id,
    isCopy,
    add: (sent) =>
      Apis.business.add({ ...sent, merchantId, storeId, bizGroup: 'RENTALS', bizType: 'FRANCHISING' }),
    copy: Apis.business.copy,
    save: Apis.business.save,
  })

  /**
   * Saves the refit prices. If the server refuses them the user goes on; if the call is lost he does not, since they
   * can't be changed later.
   */
  async function savePrices(id: Id) {
    if (!refitPrices.current) return true
    try {
      await Apis.business.saveModifyPriceConfig({ deviceItemRefits: refitPrices.current, id })
    } catch (error) {
      if (isLostCall(error)) throw error
      showFailure(error)
      return false
    }
    refitPrices.current = undefined
    // From now on the saved opportunity keeps the prices.
    form.current?.setFieldsConfig({ modifyPrice: { pendingPrices: undefined, businessId: id } })
    return true
  }

  async function save() {
    const values = rules.read()
    const saved = await send(recordOf(values))
    tellOthers()
    const hasAll = saved.id ? await savePrices(saved.id) : true
    checkOpen()
    await answerAdvisory(saved.reply, { lines: values.devices, setLines: rules.setLines, checkHandler })
    checkOpen()
    return { id: saved.id, hasAll }
  }

  /** Goes on when there are enough machines, or when the user wants to all the same. */
  async function checkStock() {
    const { devices, entryDate } = rules.read()
    const stock = await Apis.business.getDeviceInventory({
      merchantId,
      storeId,
      devices: devices ?? [],
      entryDate,
    })
    checkOpen()
    const shortage = shortageIn(devices, stock)
    if (!shortage) return
    if (!(await openConfirm({ title: shortage }))) throw new Error()
  }

  async function openOrder(businessId: Id | null | undefined) {
    const check = await Apis.business.createOrderPreCheck({ id: businessId })
    checkOpen()
    if (check?.resultFlag) {
      await checkHandler(check.toastBizVO)
      return navigation.replace('/league-order/create', { businessId })
    }
    if (!check?.customerErrorFlag) return Toast.show(check?.toast)
    const { toast, customerId } = check
    const edits = await openConfirm({ title: '无法创建订单', text: toast, confirmText: '编辑客户' })
    if (edits) navigation.push('/customer/form', { ...(await Apis.customer.get({ id: customerId })) })
  }

  /** Runs one button's action at a time, after the rules have dealt with all that was typed. */
  const run = (action: () => Promise<unknown>, needsAll = true) =>
    guarded(async () => {
      await rules.flush()
      // Checked before the loading overlay opens: its closing would take the focus from the invalid field.
      if (needsAll) await form.current?.validateFields()
      await tellingOthers(action)
    })

  return {
    save: () =>
      run(async () => {
        omega.onEvent('rizad_crm_chance_create_save_ck')
        const { hasAll } = await save()
        // If the prices were refused, the message with the reason stays.
        if (hasAll) Toast.show('保存成功')
        leaveForm(navigation, { isCopy, fromClue })
      }, false),

    submit: () =>
      run(async () => {
        await checkStock()
        await Apis.business.startWorkflow({ id: (await save()).id })
        leaveSubmitted()
      }),

    createOrder: () =>
      run(async () => {
        await checkStock()
        await openOrder(isLocked(record) ? record.id : (await save()).id)
      }, !isLocked(record)),
  }
}
