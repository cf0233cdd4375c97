import { useRef } from 'react'
import type { RefObject } from 'react'
import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { useKeepNewer } from '@/components/business/screen/useKeepNewer'
import { useLostRecord } from '@/components/business/screen/useLostRecord'
import type { FormHandle } from '@/kit/form/types'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { openAlert } from '@/kit/overlays/dialogs'
import { Apis } from '@/services/apis'
import type { CustomerRecord } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { Loading } from '@/services/overlays'
import type { ScreenNavigation } from '@/services/routes'
import { useStore } from '@/services/store'
import type { Loaded } from './loadForm'
import { dishonest, DishonestWarning } from './NameHelp'
import { bodyOf, valuesOf } from './values'
import type { Values } from './values'

type Options = {
  form: RefObject<FormHandle<Values> | null>
  kind: CustomerKind
  loaded: Loaded
  /** The opportunity behind the form only waits for the customer's signing subjects. */
  isForSubjects: boolean
  navigation: ScreenNavigation
}

type Sent = ReturnType<typeof bodyOf>

/** What was left open comes back filled in: a customer of whom nobody said so is no key customer. */
const contentIn = ({ name, phone, contactAddress, keyCustomer, salesBdId }: CustomerRecord) =>
  contentOf([name, phone, contactAddress?.fullAddress || '', keyCustomer === 1, String(salesBdId)])

async function findCustomer(sent: Sent) {
  const { storeId, merchantId, phone } = sent
  const reply = await Apis.customer.page({ storeId, merchantId, search: phone, page: 1 })
  return listOf(reply?.records).find((other) => contentIn(other) === contentIn(sent))?.id
}

/** Saves the customer, with one warning when the courts know him as a bad debtor. */
export function useSaving({ form, kind, loaded, isForSubjects, navigation }: Options) {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { mode, record } = loaded
  const isWarned = useRef(kind === 'excavator' || Boolean(record.dishonestFlag))

  const lost = useLostRecord(async (sent: Sent) => {
    // A phone can't be changed later: with another one it is another customer. The model of a copy keeps its own.
    const isMeant = sent.phone === form.current?.getValues().phone && sent.phone !== record.phone
    return isMeant ? findCustomer(sent) : undefined
  })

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

  const keepNewer = useKeepNewer()
  async function withNewer(body: Sent) {
    const { staff, values } = loaded
    const newest = await Apis.customer.get({ id: record.id })
    const { salesBdId } = newest ?? {}
    const owner = { storeId, merchantId }
    return keepNewer(
      body,
      bodyOf(values, owner),
      newest && bodyOf(valuesOf({ record: newest, staff, salesBdId }), owner),
    )
  }

  async function save() {
    const values = form.current!.getValues()
    await warnOnce(values)
    const body = bodyOf(values, { storeId, merchantId })
    const madeId = await lost.find()
    const advice =
      mode === 'edit' || madeId
        ? await Apis.customer.edit({ ...(madeId ? body : await withNewer(body)), id: madeId ?? record.id })
        : await lost.add(Apis.customer.add, body)
    if (!advice?.toastFlag) return
    Loading.hide()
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
    // A copy leaves the customer from whom it was made as well.
    onDone: () => (mode === 'copy' ? navigation.pop(2) : navigation.goBack()),
  })
}
