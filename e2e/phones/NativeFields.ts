// An iPhone's native fields. It uses them again, and tells each only what the last view had otherwise
// (`RCTTextInputComponentView.mm`).
import { isField, isForNumbers, type View } from './views'

/** `button` stands over a number keyboard, which has none of its own to close it. */
type Native = { last?: View; button?: string; line?: number }

const fieldsIn = (views: View[]): View[] =>
  views.flatMap((view) => (isField(view) ? [view] : fieldsIn(view.children)))

const buttonOf = (view?: View) => String(view?.props.inputAccessoryViewButtonLabel ?? '')

export class NativeFields {
  private readonly used = new Map<number, Native>()
  private readonly unused: Native[] = []

  take(views: View[]) {
    const fields = fieldsIn(views)
    const tags = new Set(fields.map(({ tag }) => tag))
    for (const [tag, native] of this.used) {
      if (tags.has(tag)) continue
      this.used.delete(tag)
      this.unused.push(native)
    }
    for (const view of fields) {
      const native = this.used.get(view.tag) ?? this.unused.pop() ?? {}
      this.used.set(view.tag, native)
      // One of several lines is another one within, which doesn't take over the button.
      if (native.last?.kind !== view.kind) native.button = undefined
      if (buttonOf(native.last) !== buttonOf(view)) native.button = buttonOf(view)
      native.line = Number(view.props.lineHeight) || native.line
      native.last = view
    }
  }

  faultOf(view: View) {
    const { button, line = 0 } = this.used.get(view.tag) ?? {}
    if (isForNumbers(view) && !button) return "can't be left"
    if (!view.kind.includes('Multiline') && line > 1.25 * Number(view.props.fontSize)) return 'stands too low'
    return undefined
  }
}
