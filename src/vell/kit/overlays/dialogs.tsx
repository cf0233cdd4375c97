import type { ReactNode } from 'react'
import type { StylePart } from '@/kit/css'
import { listOf } from '@/services/listOf'
import type { ChoiceEvent } from '@/services/overlays'
import { closeLayer, openLayer } from './layers'
import type { LayerLife, LayerOptions } from './layers'
import { ModalActionSheet } from './ModalActionSheet'
import { ModalAlert } from './ModalAlert'
import { ModalConfirm } from './ModalConfirm'

type DialogOptions = {
  title?: ReactNode
  /** The body goes by either name. */
  text?: ReactNode
  children?: ReactNode
  highlightedTexts?: string[]
  highlightedStyle?: StylePart
  confirmText?: string
  onConfirm?: () => void
  /** A tap beside the dialog leaves it open. */
  persistent?: boolean
  life?: LayerLife
  style?: StylePart
}
export type AlertOptions = DialogOptions

export type ConfirmOptions = DialogOptions & {
  cancelText?: string
  onCancel?: () => void
  /** Only its two buttons close it. */
  needsAnswer?: boolean
}

export type SheetAction = { text: string; onPress?: () => void; style?: StylePart }
export type ActionSheetOptions = {
  header?: ReactNode
  actions?: (SheetAction | false | null | undefined)[] | null
  cancelText?: string
  onCancel?: () => void
}

const labelOf = (...parts: ReactNode[]) =>
  parts.find((part): part is string => typeof part === 'string' && part !== '')

/** Opens a layer and tells when it has closed, whatever closed it. */
function openDialog(describe: (close: () => boolean) => Omit<LayerOptions, 'owner' | 'onHide'>) {
  return new Promise<void>((onHide) => {
    const owner = {}
    openLayer({ ...describe(() => closeLayer(owner)), owner, onHide })
  })
}

/** A message with one button. */
export function openAlert(options: AlertOptions) {
  const { text, children = text, onConfirm, persistent = true, life, ...view } = options
  return openDialog((close) => {
    const confirm = () => {
      if (close()) onConfirm?.()
    }
    return {
      persistent,
      life,
      label: labelOf(view.title, children),
      onEnter: confirm,
      onEscape: close,
      render: () => <ModalAlert {...view} text={children} onConfirm={confirm} />,
    }
  })
}

/** A question; resolves true only when the user confirms. */
export async function openConfirm(options: ConfirmOptions) {
  const {
    text,
    children = text,
    onConfirm,
    onCancel,
    persistent = true,
    life,
    needsAnswer,
    ...view
  } = options
  let isConfirmed = false
  await openDialog((close) => {
    const confirm = () => {
      isConfirmed = true
      if (close()) onConfirm?.()
    }
    const cancel = () => {
      if (close()) onCancel?.()
    }
    const leave = needsAnswer ? undefined : close
    return {
      persistent,
      life,
      label: labelOf(view.title, children),
      onEnter: confirm,
      onEscape: leave,
      render: () => (
        <ModalConfirm {...view} text={children} onConfirm={confirm} onCancel={cancel} onClose={leave} />
      ),
    }
  })
  return isConfirmed
}

/** A list of actions; resolves true when one was chosen or the cancel row was pressed. */
export async function openActionSheet({ actions, onCancel, ...view }: ActionSheetOptions) {
  let isAnswered = false
  await openDialog((close) => {
    const answer = (callback?: () => void) => {
      isAnswered = true
      if (close()) callback?.()
    }
    return {
      label: labelOf(view.header, '请选择'),
      style: 'justify-end',
      slides: true,
      render: () => (
        <ModalActionSheet
          {...view}
          actions={listOf(actions).filter((action) => action !== false)}
          onChoose={({ onPress }) => answer(onPress)}
          onCancel={() => answer(onCancel)}
        />
      ),
    }
  })
  return isAnswered
}

/** Offers texts for code below the kit, which waits for the index of the chosen one. */
export async function openChoice({ texts, answer }: ChoiceEvent) {
  let chosen = -1
  const actions = texts.map((text, index) => ({ text, onPress: () => void (chosen = index) }))
  await openActionSheet({ actions })
  answer(chosen)
}
