import { useRef } from 'react'
import type { RefObject } from 'react'
import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import type { FormHandle } from '@/kit/form/types'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { openAlert } from '@/kit/overlays/dialogs'
import { Apis } from '@/services/apis'
import type { ScreenNavigation } from '@/services/routes'
import { useStore } from '@/services/store'
import type { Loaded } from './loadForm'
import { dishonest, DishonestWarning } from './NameHelp'
import { bodyOf } from './values'
import type { Values } from './values'

type Options = {
  form: RefObject<FormHandle<Values> | null>
  kind: CustomerKind
  loaded: Loaded
  /** Opened from an opportunity only to add signing subjects: its form then does not load anew. */
  isForSubjects: boolean
  navigation: ScreenNavigation
}

/** Saves the customer, with one warning when the courts know him as a bad debtor. */
export function useSaving({ form, kind, loaded, isForSubjects, navigation }: Options) {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { mode, record } = loaded
  const checkOpen = useOpenCheck()
  const isWarned = useRef(kind === 'excavator' || Boolean(record.dishonestFlag))

  async function warnOnce({ name, idCard }: Values) {
    const idCardNo = idCard?.idCardNo
    if (isWarned.current || !name || !idCardNo) return
    // Without an answer the customer is saved all the same, and the next save asks again.
    const reply = await Apis.customer.queryDishonest({ idCardNo, name }).catch(() => 'unknown' as const)
    if (reply === 'unknown') return
    isWarned.current = true
    if (reply?.validated) return
    form.current?.setConfigs({ name: { helpText: <DishonestWarning /> } })
    throw new Error(dishonest)
  }

  async function save() {
    const values = form.current!.getValues()
    await warnOnce(values)
    checkOpen()
    const body = bodyOf(values, { storeId, merchantId })
    const advice = await (mode === 'edit'
      ? Apis.customer.edit({ ...body, id: record.id })
      : Apis.customer.add(body))
    if (!advice?.toastFlag) return
    checkOpen()
    await openAlert({ title: advice.toastContent })
  }

  return useSubmit(save, {
    validate: async () => void (await form.current?.validate()),
    success: '保存成功',
    events: [
      'refresh:customer',
      'refresh:customer-detail',
      'refresh:customer-sign',
      ...(isForSubjects ? [] : (['refresh:business-form'] as const)),
    ],
    // After a copy the details of the original customer close too.
    onDone: () => (mode === 'copy' ? navigation.pop(2) : navigation.goBack()),
  })
}
