import { useRef } from 'react'
import type { ReactNode } from 'react'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Source } from '@/kit/ListStatus'
import { useOptions } from '@/kit/hooks/useOptions'
import type { OptionsRequest } from '@/kit/hooks/useOptions'
import { cascader } from '@/services/baseUtils'
import { PickerField } from './PickerField'
import { PickerView } from './PickerView'
import { read } from './tree'
import type { Picked } from './usePicking'

export type CascadingPickerProps<Node extends object> = {
  /** The value of one node, at any level. The number 5 does not match the text "5". */
  value?: unknown
  options?: readonly Node[] | null
  /** Loads the options; while it has none, `options` stand in. */
  request?: OptionsRequest<Node>
  /** The request behind `options`, where the screen makes it: the sheet shows how it is getting on. */
  source?: Source
  labelKey?: string
  valueKey?: string
  childrenKey?: string
  placeholder?: string
  readOnly?: boolean
  disabled?: boolean
  /** `data` is the path from the top down to the chosen node. */
  onChange?: (change: Picked<unknown>) => void
  /** Takes the place of the sheet. */
  onPress?: () => void
  renderIcon?: () => ReactNode
  /** What stands under the line for the chosen node. */
  renderChosen?: (node: Node) => ReactNode
  'aria-label'?: string
}

/**
 * A choice from a tree or a plain list, on wheels in a sheet. A failed request shows no toast: the sheet tells of it when
 * there are no options.
 */
export function CascadingPicker<Node extends object>({
  value,
  options: given,
  request,
  source,
  labelKey = 'label',
  valueKey = 'value',
  childrenKey = 'children',
  placeholder,
  onChange,
  onPress,
  renderChosen,
  'aria-label': label,
  ...field
}: CascadingPickerProps<Node>) {
  const keys = { labelKey, valueKey, childrenKey }
  const { shown: options, phase, again } = useOptions(given, request, true)
  const isLoading = phase === 'loading'
  const awaited = request ? { phase, refresh: again } : source
  const hasValue = value != null
  const path = hasValue ? cascader.getPathsByValue(options, value, keys) : []
  const sheet = useRef<ModalHandle>(null)
  const pending = useRef<Node[]>(undefined)
  const held = path.at(-1)
  // A bare id says nothing to the user while its name is on its way.
  const isNameless = hasValue && isLoading && !held
  const text = isNameless ? undefined : read(held, labelKey) || value

  const open = () => {
    // After a failed request `options` may lack some: it is made again while the others can be chosen.
    if (phase === 'failed' && options.length) again()
    // What was confirmed can be confirmed again; what was cancelled is forgotten.
    if (read(pending.current?.at(-1), valueKey) !== value) pending.current = undefined
    sheet.current?.show()
  }
  const confirm = () => {
    const chosen = pending.current
    if (!chosen) return
    const node = chosen.at(-1)
    onChange?.({ value: read(node, valueKey), label: read(node, labelKey), data: chosen })
  }

  return (
    <>
      <PickerField
        {...field}
        text={typeof text === 'number' ? text : typeof text === 'string' ? text : undefined}
        placeholder={isNameless ? '加载中' : placeholder}
        aria-label={label}
        onChange={onChange}
        onPress={onPress ?? open}
      />
      {held ? renderChosen?.(held) : null}
      {onPress ? null : (
        <ModalBottom ref={sheet} type="confirm" label={label} viewStyle="min-height-0" onConfirm={confirm}>
          {awaited && awaited.phase !== 'idle' && !options.length ? (
            <EmptyStatus phase={awaited.phase} retry={() => void awaited.refresh()} />
          ) : (
            <PickerView
              {...keys}
              options={options}
              value={path}
              onChange={(change) => void (pending.current = change.value)}
            />
          )}
        </ModalBottom>
      )}
    </>
  )
}
