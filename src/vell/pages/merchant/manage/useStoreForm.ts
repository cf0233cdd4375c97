import { useRef, useState } from 'react'
import { warnOfPhoneNumbers } from '@/components/business/customer/phoneNumbers'
import type { FormChange, FormHandle } from '@/kit/form/types'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useRequest } from '@/kit/hooks/useRequest'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenNavigation } from '@/services/routes'
import { useStore } from '@/services/store'
import { checkAssistant } from './checkAssistant'
import type { FieldSettings } from './fields'
import { loadProfile, plantError, saveStore } from './saveStore'
import { plantField, plantPress } from './tracking'
import { photoFields, valuesOf } from './values'
import type { StoreField, StoreValues } from './values'

async function loadSettings(field: StoreField): Promise<FieldSettings> {
  const { getTags, categoryAllTree } = Apis.merchant.manage
  if (field === 'storeFeatureLabelIds') {
    return { tags: listOf((await getTags({ page: 1, size: 999 }))?.records) }
  }
  const isOfCategories = field === 'storeBusinessScopeInfos' || field === 'secondCategoryInfoList'
  if (!isOfCategories) return {}
  // The header's button opens a sheet of the picker, whose file has to be there by then; the form asks for it again.
  const picker = import('@/components/business/shop/FormZELCategoryPicker').catch(() => undefined)
  const [categories] = await Promise.all([categoryAllTree(), picker])
  return { categories: listOf(categories) }
}

type Query = { storeId?: Id | null; field: StoreField }

async function loadStore({ storeId, field }: Query) {
  try {
    return { detail: await loadProfile(storeId), settings: await loadSettings(field) }
  } catch (error) {
    plantError('load', error)
    throw error
  }
}

type Options = { field: StoreField; navigation: ScreenNavigation }
type Save = { values: StoreValues; goBack?: boolean }

/** Loads the shop's profile for the form of one field, saves it, and asks before edits are lost. */
export function useStoreForm({ field, navigation }: Options) {
  const { storeId } = useStore().state.userExtra ?? {}
  const { data, phase, refresh } = useRequest(loadStore, { query: { storeId, field } })
  const formRef = useRef<FormHandle<StoreValues>>(null)
  const modifiedRef = useRef(false)
  const touched = useRef(new Set<keyof StoreValues>())
  const [scrollProps, setScrollProps] = useState({})
  const guarded = useSingleFlight()
  const lastLoad = useRef(0)
  const waiting = useRef<StoreValues>(undefined)
  const isSaving = useRef(false)

  /** Shows what somebody else has changed in the shop, unless something was edited here. */
  const handleLoad = async () => {
    const turn = ++lastLoad.current
    const loaded = await refresh()
    if (!loaded || turn !== lastLoad.current || isSaving.current || modifiedRef.current) return
    formRef.current?.setValues(valuesOf(loaded.detail))
  }

  const handleSubmit = async ({ values, goBack = true }: Save) => {
    const untouched = photoFields.filter((name) => !touched.current.has(name))
    if (!(await saveStore(field, values, untouched))) return false
    if (goBack) navigation.goBack()
    // The shop is saved already, so a failure of this check does not matter.
    if (field === 'storeBusinessScopeInfos') void checkAssistant().catch(() => undefined)
    return true
  }

  /** Each choice of categories is saved at once, one after the other; of several that wait the newest counts. */
  const saveChoice = async (values: StoreValues) => {
    waiting.current = values
    if (isSaving.current) return
    isSaving.current = true
    while (waiting.current) {
      const next = waiting.current
      waiting.current = undefined
      modifiedRef.current = !(await handleSubmit({ values: next, goBack: false }))
    }
    isSaving.current = false
  }

  const handleValuesChange = ({ name, value, values }: FormChange<StoreValues>) => {
    if (name === 'storeBusinessScopeInfos') return saveChoice(values)
    modifiedRef.current = true
    touched.current.add(name)
    if (name === 'storeFeatureLabelIds') plantPress('shop_detail_label_select_ck')
    if (name === 'storeAddress') plantPress('shop_detail_location_select_ck')
    if (name !== 'storePics') return
    plantPress('shop_detail_picture_upload_ck')
    warnOfPhoneNumbers(listOf(value))
  }

  const saveAndLeave = () =>
    guarded(async () => {
      const checked = await formRef.current?.validate()
      if (checked) await handleSubmit(checked)
    })
  const handleBack = () => {
    plantField(field, 'return_ck')
    if (!modifiedRef.current) return navigation.goBack()
    void Modal.confirm({
      title: '有编辑内容还未保存，确定返回吗？',
      confirmText: '确定',
      cancelText: '返回保存',
      onConfirm: () => navigation.goBack(),
      onCancel: () => void saveAndLeave(),
    })
  }

  return {
    formRef,
    detail: data?.detail,
    settings: {
      ...data?.settings,
      onDragStart: () => setScrollProps({ scrollEnabled: false }),
      onDragRelease: () => setScrollProps({ scrollEnabled: true }),
    },
    phase,
    scrollProps,
    handleLoad,
    handleSubmit,
    handleValuesChange,
    handleBack,
  }
}
