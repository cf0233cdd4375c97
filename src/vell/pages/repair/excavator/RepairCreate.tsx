/*
 * Creates a repair order or updates a plan that was sent back, depending on whether the params
 * have an id. draftOf gives the start values and repairFields the schema; from then on the form
 * holds the values and is read and written through its ref. A change reaches follow, which passes
 * the machine to takeMachine and the contract to takeContract, and these reset the dependent
 * fields and lock or unlock them. Submitting validates first, then sends what sentRepair makes of
 * the current values.
 */
import { useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FormValues, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { RepairedDevice } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { recordIn } from '@/services/recordIn'
import type { ParamsOf, ScreenNavigation, ScreenProps } from '@/services/routes'
import { draftOf, machineSettings, repairFields, sentRepair } from './repairFields'
import type { RepairDraft } from './repairFields'

type Props = { params: Partial<ParamsOf<'/repair/form'>>; navigation: ScreenNavigation }

/**
 * The code of 场外维修 in the scene field, the second label that coded numbers in repairFields; the
 * two must change together.
 */
const OFF_SITE = 2

function RepairForm({ params, navigation }: Props) {
  const { id } = params
  const form = useRef<SchemaFormHandle<RepairDraft>>(null)
  const scroll = useRef<ScrollAreaHandle>(null)
  // Start values and fields are computed on the first render only; the key in RepairCreate mounts
  // a fresh form for another id.
  const [start] = useState(() => draftOf(params))
  const [fields] = useState(() => repairFields(start.deviceInstanceId))
  /** The service order of the contract that was picked last. */
  const order = useRef(start.contract?.serviceOrderId)

  /** Takes the machine, or only the number that was typed, and clears what was chosen for the one before. */
  const takeMachine = (text: string | null | undefined, machine?: RepairedDevice) => {
    // The same machine may be scanned twice, to be sure of it.
    if (isSameId(machine?.id, form.current?.getFieldsValue()[0].deviceInstanceId)) return
    // Contract and parts belong to one machine, so they are emptied before the new id goes into
    // their settings. For a number that was just typed there is no id, and both fields are locked.
    form.current?.setFieldsValue({
      deviceInstanceId: machine?.id,
      device: machine?.factoryNo ?? text,
      machineType: machine?.machineType,
      contract: undefined,
      errDetails: [],
    })
    form.current?.setFieldsConfig(machineSettings(machine?.id))
  }
  const takeContract = (contract: RepairDraft['contract'], conditions: unknown) => {
    const isRented = Boolean(contract?.contractId)
    // Without a contractId the scene is set to 2 and locked further down; a rented machine's scene
    // is unlocked and keeps its value.
    if (!isRented) form.current?.setFieldsValue({ scene: OFF_SITE })
    // The same contract picked again leaves what was chosen by hand since.
    const isAgain = isSameId(contract?.serviceOrderId, order.current)
    order.current = contract?.serviceOrderId
    // The length matters: when order 21 is picked again, an empty or missing list counts as not
    // chosen and takes the contract's [2], while [2, 3] is kept.
    const isChosen = isAgain && form.current?.getFieldsValue()[0].operatingConditions?.length
    if (Array.isArray(conditions) && !isChosen)
      form.current?.setFieldsValue({ operatingConditions: conditions })
    form.current?.setFieldsConfig({ scene: { disabled: !isRented } })
  }
  const follow = (changed: Partial<RepairDraft>, data: FormValues) => {
    if ('device' in changed) takeMachine(changed.device, data.device as RepairedDevice | undefined)
    if ('contract' in changed) takeContract(changed.contract, recordIn(data.contract).operatingConditions)
  }

  const { create, update } = Apis.excavator.repair
  const send = id ? update : create
  const { submit } = useSubmit(() => send(sentRepair(form.current?.getFieldsValue()[0] ?? start)), {
    validate: () => form.current?.validateFields(),
    success: '提交成功',
    events: ['refresh:list:repair', 'refresh:detail:repair'],
    onDone: () => navigation.goBack(),
  })
  return (
    <>
      <ScrollArea ref={scroll} style="flex-1" contentContainerStyle="pb-12">
        <SchemaForm<RepairDraft>
          ref={form}
          fields={fields}
          initialValues={start}
          scrollRef={scroll}
          onValuesChange={(changed, _, data) => follow(changed, data)}
        />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => submit()}>
          提交审批
        </Button>
      </Footer>
    </>
  )
}

/** Reports an excavator's repair with its plan, or changes a plan that was sent back. */
export default function RepairCreate({ navigation, route }: ScreenProps<'/repair/form'>) {
  const params = route.params ?? {}
  return (
    <Page>
      <Header title={params.id ? '修改维修工单' : '创建维修工单'} />
      <RepairForm key={String(params.id)} params={params} navigation={navigation} />
    </Page>
  )
}
