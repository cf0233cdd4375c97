import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react'
import type { Ref } from 'react'
import { Animator } from './Animator'
import { Card } from './Card'
import { css } from './css'
import { IconChevronDown } from './icons/IconChevronDown'
import { IconChevronUp } from './icons/IconChevronUp'
import { Node } from './Node'
import { View } from './View'
import type { ViewProps } from './View'

export type ExpanderHandle = { open(): void; close(): void; toggle(): void }

export type ExpanderProps = Omit<ViewProps, 'ref'> & {
  ref?: Ref<ExpanderHandle>
  openText?: string
  closeText?: string
  /** A light toggle without a frame. */
  dense?: boolean
  /** Open when it first shows. */
  defaultOpen?: boolean
  /** Told when the content opens or closes, and once when it first shows. */
  onOpen?: () => void
  onClose?: () => void
}

/** Shows its children behind a toggle under them. */
export function Expander({
  ref,
  children,
  openText = '展开',
  closeText = '收起',
  dense,
  defaultOpen = false,
  onOpen,
  onClose,
  ...props
}: ExpanderProps) {
  const [isOpen, setIsOpen] = useState(defaultOpen)
  useImperativeHandle(ref, () => ({
    open: () => setIsOpen(true),
    close: () => setIsOpen(false),
    toggle: () => setIsOpen((isNowOpen) => !isNowOpen),
  }))

  const tell = useEffectEvent(() => (isOpen ? onOpen?.() : onClose?.()))
  useEffect(() => {
    tell()
  }, [isOpen])

  const Chevron = isOpen ? IconChevronUp : IconChevronDown
  return (
    <View {...props}>
      {isOpen ? (
        <Animator autoStart>
          {children}
          <View style="height-10" />
        </Animator>
      ) : null}
      <Card
        aria-expanded={isOpen}
        throttleTime={0}
        onPress={() => setIsOpen(!isOpen)}
        style={css(
          'row items-center justify-center',
          dense && 'bg-transparent ma-0 mb--8 pa-0 rounded-0 min-height-40',
        )}
      >
        <Node style={dense ? 'text-2 text-12' : undefined}>{isOpen ? closeText : openText}</Node>
        <Chevron width={16} height={16} style={css('ml-4', dense ? 'text-2' : 'text-1')} />
      </Card>
    </View>
  )
}
