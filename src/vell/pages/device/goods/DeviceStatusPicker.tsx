/*
 * Shows the current status as a pressable line and opens a bottom sheet to pick another. The
 * parent owns the chosen code: it passes `value` in and gets the whole option back through
 * `onChange`. While there are no options, the sheet shows the state of the request that brings
 * them, with its `retry`.
 */
import { useRef } from 'react'
import { Filter } from '@/components/business/filter/Filter'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconCaretDown } from '@/kit/icons/IconCaretDown'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Phase } from '@/kit/ListStatus'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'

export type StatusOption = { statusCode: string; statusDesc: string }

type Props = {
  title: string
  options: StatusOption[]
  /** Of the request that brings the options. */
  phase: Phase
  retry: () => void
  /** The chosen code. */
  value: string
  onChange: (status: StatusOption) => void
  style?: StylePart
}

/** One line that says by which status a list is narrowed, and opens the choice. */
export function DeviceStatusPicker({ title, options, phase, retry, value, onChange, style }: Props) {
  const sheet = useRef<ModalHandle>(null)
  // A `value` that matches no option leaves this undefined; the line then reads 全部 and the list
  // starts with nothing marked.
  const chosen = options.find(({ statusCode }) => statusCode === value)
  // `Filter.List` reports nested data, so the caller below takes the first entry of the first
  // group and looks its `statusCode` up in `options`. What arrives here is therefore one of the
  // parent's own options, or undefined.
  const choose = (status: StatusOption | undefined) => {
    // The sheet closes even if no option was found; in that case the parent is not told and its
    // status stays.
    sheet.current?.hide()
    if (status) onChange(status)
  }
  return (
    <>
      <Touchable
        aria-haspopup="dialog"
        throttleTime={300}
        style={css('row items-center gap-4 min-height-44', style)}
        onPress={() => sheet.current?.show()}
      >
        <Text style="text-16 text-500">
          {title}：{chosen?.statusDesc || '全部'}
        </Text>
        <IconCaretDown width={16} height={16} style={css('text-2')} />
      </Touchable>
      <ModalBottom ref={sheet} title={title}>
        {options.length ? (
          <Filter.List
            options={options}
            labelKey="statusDesc"
            valueKey="statusCode"
            deselectable={false}
            value={chosen && [[chosen]]}
            style="max-height-400"
            onChange={({ data }) =>
              choose(
                options.find((option) => option.statusCode === Reflect.get(data[0]?.[0] ?? {}, 'statusCode')),
              )
            }
          />
        ) : (
          <EmptyStatus phase={phase} retry={retry} />
        )}
      </ModalBottom>
    </>
  )
}
