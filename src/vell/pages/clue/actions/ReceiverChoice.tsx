import { useState } from 'react'
import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { RecordButton } from '@/kit/RecordButton'
import { ScrollArea } from '@/kit/ScrollArea'
import { Selector } from '@/kit/Selector'

export type ReceiverChoiceProps<Row> = {
  options: readonly Row[]
  onCancel: () => void
  onConfirm: (row: Row) => void
}

type Props<Row> = ReceiverChoiceProps<Row> & {
  valueKey: Extract<keyof Row, string>
  label: string
  confirmText: string
  children: (row: Row) => ReactNode
}

/** In a sheet: who gets the lead. */
export function ReceiverChoice<Row extends object>(props: Props<Row>) {
  const { options, valueKey, label, confirmText, children, onCancel, onConfirm } = props
  const [chosen, setChosen] = useState<Row>()
  return (
    <>
      <ScrollArea style={{ flexShrink: 1 }} contentContainerStyle="ph-16 pv-8">
        <Selector
          appearance="list"
          aria-label={label}
          options={options}
          valueKey={valueKey}
          value={chosen?.[valueKey]}
          onChange={({ data }) => setChosen(data)}
        >
          {({ item }) => children(item)}
        </Selector>
      </ScrollArea>
      <Footer style="row">
        <Button size="xl" type="tertiary" style="flex-1" onPress={onCancel}>
          取消
        </Button>
        <RecordButton size="xl" style="flex-1" disabled={!chosen} onPress={() => chosen && onConfirm(chosen)}>
          {confirmText}
        </RecordButton>
      </Footer>
    </>
  )
}
