import type { ComponentType } from 'react'
import { eventEmitter } from './events'

/** What these commands raise; the overlay host in the kit draws it. */
export const overlayEvents = {
  toast: 'toast',
  loading: 'loading',
  ask: 'ask',
  notice: 'notice',
  choice: 'choice',
  mapChoice: 'choice:map',
  rationale: 'rationale',
  picking: 'picking',
  camera: 'camera',
} as const

declare module './appEvents' {
  interface AppEvents {
    toast: ToastEvent
    loading: LoadingEvent
    ask: AskEvent
    notice: Notice
    choice: ChoiceEvent
    'choice:map': MapChoice
    rationale: RationaleEvent
    picking: boolean
    camera: CameraEvent
  }
}

export type IconComponent = ComponentType<{ width?: number; height?: number; style?: object }>

type ToastOptions = {
  /** Milliseconds. When left out, 2000, and longer for what takes longer to read. */
  duration?: number
  icon?: IconComponent
  iconStyle?: object | string
  /** It comes once the toast in sight has been read, if it says something else. */
  waits?: boolean
}
export type ToastEvent = ToastOptions & { text: string }

type LoadingOptions = {
  /** The line under the spinner: "加载中..." when left out, none when empty. */
  text?: string
  /** Milliseconds before the command takes effect. */
  delay?: number
  /** Something is sent: the header's arrow and the back key wait, too, so that the form is still there if that fails. */
  isSending?: boolean
}
/** Who names no holder shares one with all others who don't. */
export type LoadingEvent = LoadingOptions & { visible: boolean; holder?: object; isUpdate?: boolean }

export type Question = {
  title?: string
  text?: string
  confirmText?: string
  cancelText?: string
  /** Waits with its screen while another one covers that. Left out, it is cancelled when the user goes on. */
  life?: 'screen'
  /** Only its two buttons answer it: leaving it would be no harmless answer. */
  needsAnswer?: boolean
}
type AskEvent = Question & { answer: (isConfirmed: boolean) => void }

export const Toast = {
  /** An empty text shows nothing: failures without a message are silent. */
  show(text?: string | null, options?: ToastOptions) {
    if (text) eventEmitter.emit(overlayEvents.toast, { text, ...options })
  },
}

/** Shows why something failed. A rejection without a message is a silent stop: nothing is shown. */
export function showFailure(error: unknown, options?: ToastOptions) {
  const message = (error as { message?: unknown } | null | undefined)?.message
  if (typeof message === 'string') Toast.show(message, options)
}

const emitLoading = (event: LoadingEvent) => eventEmitter.emit(overlayEvents.loading, event)

export const Loading = {
  /**
   * Keeps the overlay up until the returned function is called, whatever others do, or until the screen closes. What
   * ends before its delay has run out never shows it.
   */
  hold(options?: LoadingOptions) {
    const release = () => emitLoading({ holder: release, visible: false })
    emitLoading({ ...options, holder: release, visible: true })
    return release
  },
  /** Changes the line of a hold that lasts. */
  update: (holder: object, text: string) => emitLoading({ holder, text, visible: true, isUpdate: true }),
  /** For code that keeps no hold: the last `show` or `hide` wins, and ends nobody's hold. */
  show: (options?: LoadingOptions) => emitLoading({ isSending: true, ...options, visible: true }),
  hide: (options?: LoadingOptions) => emitLoading({ ...options, visible: false }),
}

/** Keeps the user from a form while files that he has chosen for it are read. The phone's album may open above that. */
export const coverForm = (isCovered: boolean) => eventEmitter.emit(overlayEvents.picking, isCovered)

/** Asks the user from below the kit; resolves false on any way out but the confirming button. */
export function ask(question: Question): Promise<boolean> {
  return new Promise((answer) => eventEmitter.emit(overlayEvents.ask, { ...question, answer }))
}

export type Notice = { title?: string; text: string; highlightedTexts?: string[]; confirmText?: string }

/** A message with one button. A tap beside it leaves it open. */
export const tell = (notice: Notice) => eventEmitter.emit(overlayEvents.notice, notice)

/** A photo that was just taken, with its size in pixels. */
export type Shot = { uri: string; width: number; height: number }
export type CameraEvent = { answer: (photo?: Shot) => void; fail: () => void }

/** Takes a photo inside the app; none when the user backs out. Fails where the app can't start a camera. */
export const photograph = () =>
  new Promise<Shot | undefined>((answer, fail) => eventEmitter.emit(overlayEvents.camera, { answer, fail }))

export type ChoiceEvent = { texts: string[]; answer: (index: number) => void }

/** Offers the texts in a sheet from below; resolves the index of the chosen one, -1 on any other way out. */
export function choose(texts: string[]): Promise<number> {
  return new Promise((answer) => eventEmitter.emit(overlayEvents.choice, { texts, answer }))
}

export type MapChoice = { title: string; options: (readonly [label: string, url: string])[] }

/** Offers links to map apps and opens the chosen one. */
export const chooseMap = (choice: MapChoice) => eventEmitter.emit(overlayEvents.mapChoice, choice)

export type Rationale = { title: string; text: string }
export type RationaleEvent = Rationale & { holder: object; isShown: boolean }

/**
 * Explains at the top of the screen why the system is about to ask for a permission. It outlives changes of
 * route and stays until the returned function is called.
 */
export function showRationale(rationale: Rationale): () => void {
  const holder = {}
  const emit = (isShown: boolean) =>
    eventEmitter.emit(overlayEvents.rationale, { ...rationale, holder, isShown })
  emit(true)
  return () => emit(false)
}
