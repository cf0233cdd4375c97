/*
 * Holds one inspection in a bottom sheet that the parent opens through `show`. The findings are
 * loaded or start empty, go into `form`, and are edited there until `submit` checks and sends
 * them. `shown` keeps the machine and the mode, and `inspectionKinds` supplies the loading and
 * sending for the kind of notice. Fees are typed on another screen and come back as an event.
 */
import { useImperativeHandle, useState } from 'react'
import type { Ref } from 'react'
import { Button } from '@/kit/Button'
import { Field } from '@/kit/Field'
import { Footer } from '@/kit/Footer'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Input } from '@/kit/Input'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { UploaderImage } from '@/kit/UploaderImage'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { useAsking } from '../fields/useAsking'
import { BottomPopup } from '../screen/BottomPopup'
import { Authenticator } from '../session/Authenticator'
import { amountRefusal } from './feeRules'
import { InspectionFees } from './InspectionFees'
import { inspectionKinds } from './inspectionKinds'
import type { Findings, InspectedMachine } from './inspectionKinds'

/**
 * The whole object is kept while the sheet is open, and is passed again to `send` on saving.
 */
type Shown = InspectedMachine & {
  /** Records a new inspection, changes one, or shows it. */
  mode: 'ADD' | 'EDIT' | 'DETAIL'
  /** An entry when left out. */
  noticeType?: keyof typeof inspectionKinds
  /**
   * Runs after a successful save, before the sheet closes.
   */
  onSuccess?: () => void
}

export type InspectPopupHandle = { show: (machine: Shown) => Promise<unknown>; hide: () => void }

const fewestPhotos = 9
/**
 * The starting form of a new inspection. It is shared, so changes must copy it, as `change` does.
 */
const nothing: Findings & { isClosed: boolean } = { photos: [], fees: [], remark: '', isClosed: false }

// A failure is not shown: the fees can be read without the names of their types.
const loadFeeTypes = () => Apis.inspection.enter.getFeeType().catch(() => null)

/**
 * Gives the first reason not to send, or undefined. With 8 photos it asks for at least 9; with 9
 * photos and the amounts "80" and "1.234" it gives the refusal of the second amount.
 */
function refusalOf({ photos, fees }: Findings) {
  if (photos.length < fewestPhotos) return `请添加至少${fewestPhotos}张验机照片`
  return fees.map(({ amount }) => amountRefusal(amount)).find(Boolean)
}

const titles = { ADD: '设备验机', EDIT: '设备验机', DETAIL: '设备验机详情' }

/** Records what was found at one machine of a notice, with photos, fees and a remark. */
export function InspectPopup({ ref }: { ref?: Ref<InspectPopupHandle> }) {
  const { data: types } = useRequest(loadFeeTypes)
  // Keys are made strings, and the fees are looked up as strings too, so a number and its text
  // match. Until the types arrive, or if they fail, the map is empty and the names stay blank.
  const names = new Map(listOf(types).map(({ feeType, feeTypeDesc }) => [String(feeType), feeTypeDesc]))
  const [isOpen, setIsOpen] = useState(false)
  const [shown, setShown] = useState<Shown>()
  const [form, setForm] = useState(nothing)
  // The defaults serve the renders before the first `show`, when there is no machine yet.
  const { mode = 'DETAIL', noticeType = 'ENTER_NOTICE', deviceName, deviceNumber } = shown ?? {}
  const isReadOnly = mode === 'DETAIL'
  const { photos, fees, remark, isClosed } = form

  // Merges into the latest form, so two changes in a row do not undo each other, and `isClosed` is
  // carried along.
  const change = (part: Partial<Findings>) => setForm((held) => ({ ...held, ...part }))
  const hide = () => setIsOpen(false)

  const { submit: show } = useSubmit(
    async (machine: Shown) => {
      // "ADD" asks the server for nothing; "EDIT" and "DETAIL" both start from the recorded
      // findings.
      const { load } = inspectionKinds[machine.noticeType ?? 'ENTER_NOTICE']
      return { machine, findings: machine.mode === 'ADD' ? nothing : await load(machine) }
    },
    {
      onDone({ machine, findings }) {
        // Form, machine and visibility change together once the findings are there, so the sheet
        // never opens with those of the machine before. `hide` clears nothing; the next `show`
        // overwrites it.
        setForm(findings)
        setShown(machine)
        setIsOpen(true)
      },
    },
  )
  useImperativeHandle(ref, () => ({ show, hide }))

  // Appends to the fees as they are when the event arrives, which may be after other edits.
  const askFee = useAsking('INSPECTION_ADD_FEE', (fee) =>
    setForm((held) => ({ ...held, fees: [...held.fees, fee] })),
  )

  // The last argument of `send` tells a new inspection from a changed one.
  const { submit, isSending } = useSubmit(
    async (machine: Shown) => inspectionKinds[noticeType].send(machine, form, mode === 'ADD'),
    {
      validate: () => refusalOf(form),
      success: '提交成功',
      onDone() {
        shown?.onSuccess?.()
        hide()
      },
    },
  )

  // "DETAIL" offers the edit button unless the record is closed. Pressing it changes only `mode`,
  // so the loaded form becomes editable without another request. Empty fees and an empty remark
  // are hidden while reading but shown when editing, where they can be filled.
  return (
    <BottomPopup visible={isOpen} title={titles[mode]} maskClosable={false} onClose={hide}>
      <ScrollArea style="max-height-500" contentContainerStyle="ph-16 pb-16 gap-16">
        <View style="gap-4">
          <Text style="text-18 text-600">{deviceName || '-'}</Text>
          <Text style="text-14 text-2">{`设备编号：${deviceNumber || '-'}`}</Text>
        </View>
        <Field required label={isReadOnly ? '验机照片' : `添加验机照片（至少上传${fewestPhotos}张）`}>
          <UploaderImage
            value={photos}
            maxFiles={30}
            disabled={isReadOnly}
            onChange={({ value }) => change({ photos: value })}
          />
        </Field>
        {isReadOnly && !fees.length ? null : (
          <InspectionFees
            title={mode === 'EDIT' ? '添加附加费用' : '附加费用'}
            fees={fees}
            names={names}
            onChange={isReadOnly ? undefined : (changed) => change({ fees: changed })}
            onAdd={() => {
              // Asking comes before the navigation, so the listener is ready when the form sends
              // its fee; an event that was not asked for is ignored.
              askFee()
              void push('/inspection/fee-form', { deviceNumber, deviceName })
            }}
          />
        )}
        {isReadOnly && !remark ? null : (
          <Field required={isReadOnly} label="备注信息">
            <Input
              value={remark}
              placeholder="请填写随机附件、特殊情况说明"
              maxLength={200}
              multiline
              countable={!isReadOnly}
              disabled={isReadOnly}
              onChange={({ value }) => change({ remark: value })}
            />
          </Field>
        )}
      </ScrollArea>
      <Footer style={isReadOnly && 'items-end'}>
        {!isReadOnly ? (
          <Button size="xxl" loading={isSending} onPress={() => shown && submit(shown)}>
            {mode === 'ADD' ? '完成验机' : '保存验机信息'}
          </Button>
        ) : isClosed ? null : (
          <Authenticator code="ORDER_NOTICE_VERIFY_EDIT">
            <Button type="tertiary" onPress={() => shown && setShown({ ...shown, mode: 'EDIT' })}>
              修改验机信息
            </Button>
          </Authenticator>
        )}
      </Footer>
    </BottomPopup>
  )
}
