// A phone's keyboard, and the native fields in which it writes.
import { setTimeout as sleep } from 'node:timers/promises'
import type { Platform } from './native'
import type { Screen } from './Screen'
import { firstField, isParent, pathTo, type View } from './views'

/**
 * What stands in a field, from where to where it is marked, how often it has changed, and where the word begins that is
 * being composed.
 */
type Field = { text: string; start: number; end: number; changes: number; word?: number }

/** A screen under a dialog lets nothing in it have the focus (`ScreenStack.kt`). */
const isUnderDialog = (path: View[]) =>
  path.some(({ kind, children }, index) => {
    const top = children.at(-1)
    return (
      kind === 'RNSScreenStack' &&
      top?.props.stackPresentation === 'transparentModal' &&
      top.tag !== path[index + 1]?.tag
    )
  })

export class Keyboard {
  private readonly fields = new Map<number, Field>()
  /** Where it writes. */
  focused?: View
  /** What the field hangs in, and where it stands there. */
  private hold = ''
  private place = ''
  /** An Android field marks its text once more when it is next placed (`ReactEditText.kt`, `onLayout`). */
  private marksAgain = false

  constructor(
    private readonly screen: Screen,
    private readonly platform: Platform,
  ) {}

  fieldOf({ tag, props }: View) {
    const text = String(props.text ?? '')
    const field = this.fields.get(tag) ?? { text, start: text.length, end: text.length, changes: 0 }
    this.fields.set(tag, field)
    return field
  }

  /** Does what the app asks of a field. */
  obey(view: View, command: string, data: unknown[]) {
    if (command === 'focus') {
      this.focus(view)
      if (this.platform === 'ios' && view.props.selectTextOnFocus) this.mark(view)
    }
    if (command === 'blur' && this.focused?.tag === view.tag) this.focus()
    if (command === 'setTextAndSelection') {
      const [changes, text, start, end] = data as [number, string | null, number, number]
      const field = this.fieldOf(view)
      // An answer to an older text comes too late.
      if (changes < field.changes) return
      if (text !== null) this.put(field, text)
      if (start >= 0) Object.assign(field, { start, end })
    }
  }

  /** What stands behind the caret stays behind it; a word that was being composed is one no more. */
  private put(field: Field, text: string) {
    if (text === field.text) return
    const caret = Math.max(0, text.length - (field.text.length - field.end))
    Object.assign(field, { text, start: caret, end: caret, word: undefined })
  }

  private mark(view: View) {
    const field = this.fieldOf(view)
    Object.assign(field, { start: 0, end: field.text.length })
  }

  /** Gives a field the focus, unless it can't have it; without one nothing has it. */
  focus(view?: View) {
    const last = this.focused
    if (last?.tag === view?.tag) return
    const path = view ? pathTo(view.tag, this.screen.views) : []
    const shown = path.at(-1)
    if (view && (!shown || shown.props.editable === false)) return
    if (this.platform === 'android' && isUnderDialog(path)) return
    this.focused = shown
    if (last) {
      this.screen.happen(last, 'topEndEditing', this.fieldOf(last))
      this.screen.happen(last, 'topBlur')
    }
    if (!shown) return
    this.hold = this.holdOf(path)
    this.place = this.placeOf(path)
    this.marksAgain = this.platform === 'android' && shown.props.selectTextOnFocus === true
    if (this.marksAgain) this.mark(shown)
    this.screen.happen(shown, 'topFocus')
  }

  private holdOf = (path: View[]) =>
    path
      .filter(isParent)
      .map(({ tag }) => tag)
      .join()

  private placeOf(path: View[]) {
    const [field, parent] = path.filter(isParent).reverse()
    return field && parent ? JSON.stringify(this.screen.layout.placeIn(parent, field)) : ''
  }

  /**
   * The views have changed: a field that then hangs in another one was taken out in between, and has lost the focus. When
   * one is taken out that has it, Android hands it on to the first field that is there.
   */
  look() {
    const last = this.focused
    if (!last) return
    const path = pathTo(last.tag, this.screen.views)
    const view = path.at(-1)
    if (!view || this.holdOf(path) !== this.hold) {
      if (!view) this.focused = undefined
      return this.focus(this.platform === 'android' ? firstField(this.screen.views) : undefined)
    }
    this.focused = view
    if (view.props.selectTextOnFocus !== last.props.selectTextOnFocus)
      this.marksAgain = this.platform === 'android' && view.props.selectTextOnFocus === true
    const place = this.placeOf(path)
    if (this.marksAgain && place !== this.place) {
      this.marksAgain = false
      this.mark(view)
    }
    this.place = place
  }

  /** The field that takes the next key. */
  private get target() {
    if (!this.focused) throw new Error('No field takes the next key')
    return this.focused
  }

  /** Key by key; "<" deletes. */
  async type(keys: string) {
    for (const key of keys) {
      const field = this.fieldOf(this.target)
      const isBack = key === '<'
      if (isBack && field.start === field.end) field.start = Math.max(0, field.start - 1)
      this.insert(isBack ? '' : key, isBack ? 'Backspace' : key)
      await sleep(30)
    }
  }

  /** Letters that the keyboard may still change: with each it writes the whole word anew. */
  async compose(word: string) {
    for (let length = 1; length <= word.length; length++) {
      const field = this.fieldOf(this.target)
      field.start = field.word ??= field.start
      this.insert(word.slice(0, length), word.charAt(length - 1))
      await sleep(40)
    }
    if (this.focused) this.fieldOf(this.focused).word = undefined
  }

  /** All at once, in the place of what is marked. */
  paste(text: string) {
    this.insert(text, text)
  }

  private insert(letters: string, key: string) {
    const view = this.target
    const field = this.fieldOf(view)
    const [before, behind] = [field.text.slice(0, field.start), field.text.slice(field.end)]
    // Phones cut what is too much for the limit that they are told.
    const room = Number(view.props.maxLength ?? Infinity) - before.length - behind.length
    const taken = letters.slice(0, Math.max(0, room))
    field.text = before + taken + behind
    field.start = field.end = before.length + taken.length
    const eventCount = ++field.changes
    const { text, end } = field
    this.screen.happen(view, 'topKeyPress', { key, eventCount })
    this.screen.happen(view, 'topChange', { text, eventCount, selection: { start: end, end } })
    // The field itself writes its letters anew in capitals.
    if (view.props.textTransform === 'uppercase') this.put(field, field.text.toUpperCase())
  }
}
