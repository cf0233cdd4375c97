import { useImperativeHandle, useState } from 'react'
import type { Ref } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconCheck } from '@/kit/icons/IconCheck'
import { IconChevronLeft } from '@/kit/icons/IconChevronLeft'
import { IconClose } from '@/kit/icons/IconClose'
import { PanelFooter } from '@/kit/PanelFooter'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Source } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { DictItem, Id, Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { BottomPopup } from '../screen/BottomPopup'

export type PurposeChoice = Sparse<{
  categoryCode: Id
  categoryName: string
  purposeCode: Id
  purposeName: string
}>

export type AddPurposePopupHandle = {
  show(): void
  /** Forgets the choice. */
  hide(): void
  setVisible(isVisible: boolean): void
}

type Props = {
  ref?: Ref<AddPurposePopupHandle>
  /** Purposes under their categories. */
  options?: DictItem[] | null
  /** What brings them. */
  source?: Source
  onSubmit: (choice: PurposeChoice) => void
}

/** Asks for a visit's purpose: first the category, then the purpose itself. */
export function AddPurposePopup({ ref, options, source, onSubmit }: Props) {
  const [isVisible, setVisible] = useState(false)
  const [isSecondStep, setSecondStep] = useState(false)
  const [choice, setChoice] = useState<PurposeChoice>({})
  const { categoryCode, categoryName, purposeCode } = choice

  const hide = () => {
    setVisible(false)
    setSecondStep(false)
    setChoice({})
  }
  useImperativeHandle(ref, () => ({ show: () => setVisible(true), hide, setVisible }))

  const categories = listOf(options)
  const chooseCategory = ({ code, name }: DictItem) => {
    // A purpose belongs to its category.
    setChoice(code === categoryCode ? choice : { categoryCode: code, categoryName: name })
    setSecondStep(true)
  }
  const choosePurpose = ({ code, name }: DictItem) =>
    setChoice({ ...choice, purposeCode: code, purposeName: name })

  const step = isSecondStep
    ? {
        rows: listOf(categories.find(({ code }) => code === categoryCode)?.children),
        chosen: purposeCode,
        choose: choosePurpose,
      }
    : { rows: categories, chosen: categoryCode, choose: chooseCategory }

  const back = (
    <Button type="flat" aria-label="上一步" hitSlop={10} onPress={() => setSecondStep(false)}>
      <IconChevronLeft width={24} height={24} style={css('text-1')} />
    </Button>
  )
  const close = (
    <Button type="flat" aria-label="关闭" hitSlop={10} onPress={hide}>
      <IconClose width={24} height={24} style={css('text-3')} />
    </Button>
  )
  return (
    <BottomPopup
      visible={isVisible}
      mode="confirm"
      title="选择跑动目的"
      subTitle={isSecondStep ? `已选：${categoryName ?? ''}` : undefined}
      leftButton={isSecondStep ? back : <></>}
      rightButton={close}
      onClose={hide}
    >
      {source && !categories.length ? (
        <EmptyStatus phase={source.phase} retry={() => void source.refresh()} />
      ) : null}
      <ScrollArea style={categories.length > 0 && 'height-156'}>
        {step.rows.map((item, index) => {
          const isChosen = item.code === step.chosen
          return (
            <Touchable
              key={item.code ?? index}
              aria-selected={isChosen}
              style="row items-center mh-16 min-height-48 border-bottom-0.5 border-line-1"
              onPress={() => step.choose(item)}
            >
              <Text style={css('flex-1 text-16', isChosen && 'text-primary text-500')}>{item.name}</Text>
              {isChosen ? <IconCheck width={20} height={20} style={css('text-primary')} /> : null}
            </Touchable>
          )
        })}
      </ScrollArea>
      {isSecondStep ? (
        <PanelFooter>
          <Button size="xxl" disabled={!purposeCode} onPress={() => onSubmit(choice)}>
            完成
          </Button>
        </PanelFooter>
      ) : null}
    </BottomPopup>
  )
}
