import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Field } from '@/kit/Field'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { Input } from '@/kit/Input'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import { eventEmitter } from '@/services/events'
import { useStore } from '@/services/store'
import { DICT_TYPE, dictStore } from '@/services/stores/dictStore'
import { AddPurposePopup } from './AddPurposePopup'
import type { AddPurposePopupHandle, PurposeChoice } from './AddPurposePopup'
import { PickerField } from '../fields/PickerField'

export type VisitPurpose = {
  purpose?: PurposeChoice & { index?: number }
  content?: string
}

type Props = {
  /** "bd" for the sales staff's own visits, anything else for accompanied ones. */
  role?: string
  /** Where the block stands among the visit's purposes. */
  index?: number
  value?: VisitPurpose | null
  onChange?: (change: { value: VisitPurpose }) => void
  /** Whether the block may be deleted at first. */
  showAction?: boolean
}

/** One purpose of a visit and what was talked about. */
export function PickerPurpose({ role, index, value, onChange, showAction = false }: Props) {
  const isOwnVisit = role === 'bd'
  const dictionary = isOwnVisit ? DICT_TYPE.leadTarget : DICT_TYPE.leadWithTarget
  const options = useStore().state[dictionary]
  const { phase, refresh } = useRequest(dictStore.syncDictTreeByType, { query: dictionary, manual: true })
  // `value` only counts at first: the form mounts all blocks anew when it adds or removes one.
  const [held, setHeld] = useState<VisitPurpose>(value ?? {})
  const [isDeletable, setDeletable] = useState(showAction)
  const popup = useRef<AddPurposePopupHandle>(null)
  useEvent('enable:purpose', (isEnabled) => setDeletable(Boolean(isEnabled)))

  const change = (part: VisitPurpose) => {
    const next = { ...held, ...part }
    setHeld(next)
    onChange?.({ value: next })
  }
  const open = () => {
    // The purposes may have failed to load when the form opened.
    if (!options?.length) void refresh()
    popup.current?.show()
  }
  return (
    <View style="gap-12">
      <PickerField text={held.purpose?.purposeName} aria-label="目的" onPress={open} />
      <Separator />
      <Field label={`${isOwnVisit ? '跑动' : '陪访'}内容阐述（必填）`} required>
        <Input
          aria-label="内容阐述"
          value={held.content ?? ''}
          maxLength={200}
          multiline
          countable
          placeholder="不少于10个字"
          onChange={(typed) => change({ content: typed.value })}
        />
      </Field>
      {isOwnVisit && isDeletable ? (
        <>
          <Separator />
          <Button
            type="danger-2"
            size="sm"
            style="self-end"
            onPress={() => eventEmitter.emit('update:purpose', { type: 'delete', index })}
          >
            删除
          </Button>
        </>
      ) : null}
      <AddPurposePopup
        ref={popup}
        options={options}
        // `refresh` reports no failure: without purposes after it has ended, it has failed.
        source={{ phase: phase === 'idle' ? 'failed' : phase, refresh }}
        onSubmit={(choice) => {
          change({ purpose: { ...choice, index } })
          popup.current?.hide()
        }}
      />
    </View>
  )
}
