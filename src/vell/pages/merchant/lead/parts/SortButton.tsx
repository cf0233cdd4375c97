import { useImperativeHandle, useState } from 'react'
import type { Ref } from 'react'
import { Button } from '@/kit/Button'
import { css, unit } from '@/kit/css'
import { IconCheck } from '@/kit/icons/IconCheck'
import { IconChevronDown } from '@/kit/icons/IconChevronDown'
import { IconChevronUp } from '@/kit/icons/IconChevronUp'
import { Modal } from '@/kit/overlays/Modal'
import type { ModalProps } from '@/kit/overlays/ModalElement'
import { useBubble } from '@/kit/overlays/useBubble'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'

type Option = { label: string; value: number }

type Props = Omit<ModalProps, 'ref' | 'children' | 'style'> & {
  ref?: Ref<{ show(): void; hide(): void }>
  value: number
  options: readonly Option[]
  onChange?: (change: { value: number }) => void
}

/** Names the order of a list and opens the others under itself. */
export function SortButton({ ref, value, options, onChange, ...layer }: Props) {
  const { trigger, modal, anchor, show } = useBubble()
  const [isOpen, setIsOpen] = useState(false)

  const hide = () => modal.current?.hide()
  useImperativeHandle(ref, () => ({ show, hide }))
  const choose = (chosen: number) => {
    hide()
    onChange?.({ value: chosen })
  }

  const tint = isOpen ? 'text-primary' : 'text-2'
  const Chevron = isOpen ? IconChevronUp : IconChevronDown
  return (
    <>
      <Button
        ref={trigger}
        type="flat"
        aria-haspopup="menu"
        hitSlop={{ left: 12, right: 12 }}
        style="min-height-40"
        onPress={show}
        textStyle={css('text-12', tint)}
        IconRight={Chevron}
      >
        {options.find((option) => option.value === value)?.label ?? '-'}
      </Button>
      <Modal
        {...layer}
        ref={modal}
        label="排序"
        style="justify-start bg-transparent"
        onShow={() => setIsOpen(true)}
        onHide={() => setIsOpen(false)}
      >
        <View style={css('absolute right-12', { top: anchor.y + anchor.height })}>
          <View style={css('absolute bg-white right-22 width-10 height-10', styles.arrow)} />
          <View role="menu" style={css('bg-white rounded-8 ph-12', styles.card)}>
            {options.map((option, index) => (
              <View key={option.value}>
                {index ? <Separator /> : null}
                <Touchable
                  role="menuitem"
                  aria-selected={option.value === value}
                  style="row items-center min-height-44"
                  onPress={() => choose(option.value)}
                >
                  <Text style={option.value === value ? 'text-primary' : 'text-1'}>{option.label}</Text>
                  <View style="width-24 items-end">
                    {option.value === value ? (
                      <IconCheck width={16} height={16} style={css('text-primary')} />
                    ) : null}
                  </View>
                </Touchable>
              </View>
            ))}
          </View>
        </View>
      </Modal>
    </>
  )
}

const styles = css.create({
  arrow: { top: -unit(5), transform: [{ rotate: '45deg' }] },
  card: { boxShadow: '0 2px 12px rgba(0,0,0,0.16)' },
})
