import { Fragment, useState } from 'react'
import type { ReactNode } from 'react'
import { Header } from '@/kit/Header'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Phase } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { View } from '@/kit/View'
import type { DemandLine, SpuNode } from '@/services/apis/types'
import { totalOf } from '../cart'
import type { Cart } from '../cart'
import { CartBar } from './CartBar'
import { MachineTree } from './MachineTree'

type Props = {
  /** Empty until the machines are loaded. */
  tree: SpuNode[]
  phase: Phase
  onRetry: () => void
  /** Without machines on offer there is nothing to save either. */
  needsTree?: boolean
  cart: Cart
  /** Shows the cart as soon as the machines are there. */
  startsOpen?: boolean
  nameOf: (type: SpuNode) => string | null | undefined
  countOf: (type: SpuNode) => number
  onChoose: (type: SpuNode, category: SpuNode) => void
  renderLine: (line: DemandLine, key: string) => ReactNode
  onSave: () => void
}

/** Machines on offer above, the cart with those that are chosen below. */
export function MachinePicker({
  tree,
  phase,
  onRetry,
  needsTree,
  cart,
  startsOpen = false,
  ...props
}: Props) {
  const { nameOf, countOf, onChoose, renderLine, onSave } = props
  const [isOpen, setOpen] = useState(startsOpen && Object.keys(cart).length > 0)
  const lines = Object.entries(cart)
  const total = totalOf(Object.values(cart))

  return (
    <Page>
      <Header />
      <View style="flex-1">
        {tree.length ? (
          <MachineTree tree={tree} nameOf={nameOf} countOf={countOf} onChoose={onChoose} />
        ) : (
          <EmptyStatus phase={phase} retry={onRetry} />
        )}
      </View>
      {needsTree && !tree.length ? null : (
        <CartBar total={total} onOpen={() => setOpen(true)} onSave={onSave} />
      )}
      <ModalBottom
        visible={isOpen && lines.length > 0 && (tree.length > 0 || !startsOpen)}
        title="已选设备"
        life="screen"
        viewStyle="bg-fill-2 min-height-0 max-height-600"
        onHide={() => setOpen(false)}
      >
        <ScrollArea contentContainerStyle="pb-12">
          {lines.map(([key, line]) => (
            <Fragment key={key}>{renderLine(line, key)}</Fragment>
          ))}
        </ScrollArea>
        <CartBar total={total} onSave={onSave} />
      </ModalBottom>
    </Page>
  )
}
