// A phone's keyboard, and the native fields in which it writes.
import { setTimeout as sleep } from 'node:timers/promises'
import type { Screen, View } from './Screen'

/** What stands in a field, and how often that has changed. */
type Field = { text: string; changes: number }

export class Keyboard {
  private readonly fields = new Map<number, Field>()
  /** Where it writes. */
  focused?: View

  constructor(private readonly screen: Screen) {}

  fieldOf({ tag, props }: View) {
    const field = this.fields.get(tag) ?? { text: String(props.text ?? ''), changes: 0 }
    this.fields.set(tag, field)
    return field
  }

  /** Does what the app asks of a field. */
  obey(view: View, command: string, data: unknown[]) {
    if (command === 'focus') setTimeout(() => this.focus(view))
    if (command === 'blur' && this.focused?.tag === view.tag) setTimeout(() => this.focus())
    if (command === 'setTextAndSelection') {
      const [changes, text] = data as [number, string | null]
      const field = this.fieldOf(view)
      // An answer to an older text comes too late.
      if (text !== null && changes >= field.changes) field.text = text
    }
  }

  private focus(view?: View) {
    const last = this.focused
    if (last?.tag === view?.tag) return
    this.focused = view
    if (last) {
      this.screen.happen(last, 'topEndEditing', this.fieldOf(last))
      this.screen.happen(last, 'topBlur')
    }
    if (view) this.screen.happen(view, 'topFocus')
  }

  /** Key by key; "<" deletes. */
  async type(keys: string) {
    for (const letter of keys) {
      const view = this.focused
      if (!view) throw new Error(`No field takes "${letter}"`)
      const field = this.fieldOf(view)
      const [key, text] =
        letter === '<' ? ['Backspace', field.text.slice(0, -1)] : [letter, field.text + letter]
      field.text = text
      const eventCount = ++field.changes
      this.screen.happen(view, 'topKeyPress', { key, eventCount })
      const selection = { start: text.length, end: text.length }
      this.screen.happen(view, 'topChange', { text, eventCount, selection })
      await sleep(30)
    }
  }
}
