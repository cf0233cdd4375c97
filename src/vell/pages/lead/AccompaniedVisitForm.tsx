import { useEffect, useRef, useState } from 'react'
import { useVisited } from '@/components/business/visit/useVisited'
import { VisitHead } from '@/components/business/visit/VisitHead'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { SchemaFormHandle } from '@/kit/form/types'
import { useFocus } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { VisitRecord } from '@/services/apis/types'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { DICT_TYPE, dictStore } from '@/services/stores/dictStore'
import { isAssisting, objectOf, partyFields, photoFields, purposeFields, purposeOf } from './fields'
import type { Party, Photos, Purpose } from './fields'

const start: Party = { objectType: 'CUSTOMER' }

/** A manager writes down a visit on which he went along with one of the sales staff. */
export function AccompaniedVisitForm({ navigation, route }: ScreenProps<'/lead'>) {
  const { role } = route.params ?? {}
  const { userExtra } = useStore().state
  const party = useRef<SchemaFormHandle<Party>>(null)
  const purpose = useRef<SchemaFormHandle<Purpose>>(null)
  const photos = useRef<SchemaFormHandle<Photos>>(null)
  const scrollArea = useRef<ScrollAreaHandle>(null)
  const [{ objectType, objectInstance }, setObject] = useState(start)
  const { renderLocation, checkIn } = useVisited({
    visitObjectType: objectType,
    visitObjectId: objectInstance,
  })
  useFocus(() => omega.onEvent('rizad_crm_lead_form_sw', { role }))
  useEffect(() => void dictStore.syncDictTreeByType(DICT_TYPE.leadWithTarget), [])

  const changeParty = (changed: Party, values: Party) => {
    if (changed.objectType) {
      omega.onEvent('rizad_crm_lead_form_object_type_ck', { objectType: changed.objectType })
      party.current?.setFieldsValue({ objectInstance: null })
      setObject({ objectType: changed.objectType })
    } else setObject(values)
  }
  const changePurpose = (changed: Purpose, before: Party | undefined) => {
    const { categoryCode, purposeCode } = changed.purpose?.purpose ?? {}
    if (purposeCode === before?.purposeCode) return
    omega.onEvent('rizad_crm_lead_form_purpose_select', { categoryCode, purposeCode })
    party.current?.setFieldsValue({ categoryCode, purposeCode })
  }

  /** Checks card after card from the top: the first one with a fault shows it and ends the check. */
  async function check() {
    omega.onEvent('rizad_crm_lead_form_submit_ck', { role })
    const [who] = (await party.current?.validateFields()) ?? [{}]
    const [what] = (await purpose.current?.validateFields()) ?? [{}]
    const purposes = [purposeOf(what)]
    const [pictures] = (await photos.current?.validateFields()) ?? [{}]
    const { visited, place } = await checkIn({ fromAnywhere: !isAssisting(who) })
    return {
      storeId: userExtra?.storeId,
      merchantId: userExtra?.merchantId,
      visitType: 'AC_VISIT',
      ...place,
      photos: pictures.photos,
      purposes,
      salesBdId: who.bd?.id,
      salesBdName: who.bd?.name,
      ...objectOf(who, visited),
    }
  }
  const checked = useRef<VisitRecord>(undefined)
  const { submit } = useSubmit(() => Apis.lead.add(checked.current ?? {}), {
    validate: async () => void (checked.current = await check()),
    success: '提交成功',
    onDone: () => navigation.replace('/lead/list', { role, initialRouteName: 'AC_VISIT' }),
  })

  return (
    <Page>
      <VisitHead visitType="AC_VISIT" role={role} />
      <ScrollArea ref={scrollArea} style="flex-1" contentContainerStyle="pb-12">
        <SchemaForm<Party>
          ref={party}
          scrollRef={scrollArea}
          fields={partyFields}
          initialValues={start}
          onValuesChange={changeParty}
        />
        <SchemaForm<Purpose>
          ref={purpose}
          scrollRef={scrollArea}
          fields={purposeFields}
          onValuesChange={(changed) => changePurpose(changed, party.current?.getFieldsValue()[0])}
        />
        <SchemaForm<Photos> ref={photos} scrollRef={scrollArea} fields={photoFields} />
        {renderLocation()}
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => void submit()}>
          提交
        </Button>
      </Footer>
    </Page>
  )
}
