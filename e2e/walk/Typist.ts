// Writes into the fields that a walk meets, key by key as people do, and compares what stands there.
import type { CDPSession, Page } from '@playwright/test'
import { TO_END } from '../app'
import type { Control, Written } from './probe'

type Input = NonNullable<Control['input']>

/** What a person would write into this input. */
function textFor({ hint, mode, most }: Input) {
  const text = () => {
    if (/手机|电话/.test(hint) || mode === 'tel') return '13912345678'
    if (/身份证/.test(hint)) return '420106198001012315'
    if (/搜索|查找/.test(hint)) return '武'
    if (/姓名|联系人/.test(hint)) return '王强'
    if (/信用代码|税号/.test(hint)) return '91420100MA4KXXXX1X'
    return /decimal|numeric|number/.test(mode) ? '2' : '现场已经确认，没有别的问题'
  }
  return most > 0 ? text().slice(0, most) : text()
}

/** Digits may stand in groups, and letters be written large. */
const plain = (text: string) => text.replace(/[\s,]/g, '').toUpperCase()

/** Whether an input is meant for notes, which may take several lines. */
const asksForNotes = (hint: string) =>
  /备注|说明|原因|描述|内容|意见|建议|情况|约定|要求|介绍|评价|结果|方案|反馈|理由/.test(hint)

/** What the keyboard shows while a character is being composed; nobody else writes that. */
const syllable = 'zhuang'

export class Typist {
  private keyboard?: CDPSession

  constructor(
    private page: Page,
    private read: (index: number) => Promise<Written | undefined>,
    private hasSent: (text: string) => Promise<boolean>,
  ) {}

  private async compose(character: string) {
    this.keyboard ??= await this.page.context().newCDPSession(this.page)
    for (const end of [2, syllable.length]) {
      const text = syllable.slice(0, end)
      await this.keyboard.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end })
    }
    await this.page.waitForTimeout(50) // what rests for a second may be searched for
    await this.keyboard.send('Input.insertText', { text: character })
  }

  private async type(text: string) {
    const isChinese = /^[一-龥]/.test(text)
    if (isChinese) await this.compose(text[0]!)
    await this.page.keyboard.type(isChinese ? text.slice(1) : text, { delay: 15 })
  }

  private async press(...keys: string[]) {
    for (const key of keys) await this.page.keyboard.press(key, { delay: 15 })
  }

  /** Reads the field once the app had a moment to do something to it. */
  private async readAfterwards(index: number) {
    await this.page.waitForTimeout(50)
    return this.read(index)
  }

  /** Writes into the field that was just tapped and tells what went wrong. What stood there stands there again. */
  async tryOut({ index, input }: Control & { input: Input }): Promise<string | undefined> {
    const { hint, mode, value: before, isLong } = input
    let tapped = await this.readAfterwards(index)
    // On a busy machine the focus comes a moment after the tap.
    for (let turn = 0; tapped && !tapped.hasFocus && turn < 10; turn++)
      tapped = await this.readAfterwards(index)
    if (!tapped?.hasFocus) return 'loses the focus when it is tapped'

    const stands = async (meant: string, deed: string) => {
      const now = await this.readAfterwards(index)
      if (!now) return `goes while somebody types (${deed})`
      if (!now.hasFocus) return `loses the focus (${deed})`
      return plain(now.value) === plain(meant)
        ? undefined
        : `shows "${now.value}" in place of "${meant}" (${deed})`
    }

    const isAmount =
      /decimal|numeric|number/.test(mode) && !/[号码机]/.test(hint) && /^[\d.,]{1,9}$/.test(before)
    let fault: string | undefined
    let text = before
    if (isAmount) {
      text = Number(plain(before)) ? before : '1'
      await this.type(text)
      fault = await stands(text, `typed over "${before}"`)
      if (fault) return fault
      await this.press(...Array.from(text, () => 'Backspace'))
      fault = await stands('', 'all deleted')
      if (fault) return fault
      await this.type(text)
      fault = await stands(text, 'typed after all was deleted')
    } else if (before) {
      await this.press(TO_END, 'Backspace')
      fault = await stands(before.slice(0, -1), 'deleted the last character')
      if (fault) return fault
      await this.type(before.slice(-1))
      fault = await stands(before, 'typed the last character again')
    } else {
      text = textFor(input)
      await this.type(text)
      fault = await stands(text, `typed "${text}"`)
    }
    if (fault) return fault
    if (await this.hasSent(syllable)) return `sends "${syllable}" while a character is being composed`

    if (text.length > 4 && !isLong) {
      await this.press('ArrowLeft', 'ArrowLeft', 'Backspace')
      const offset = text.length - 3
      fault = await stands(
        text.slice(0, offset) + text.slice(offset + 1),
        'deleted the third character from the end',
      )
      if (fault) return fault
      await this.type(text[offset]!)
      fault = await stands(text, 'typed it again in its place')
      if (fault) return fault
    }
    if (isLong && asksForNotes(hint)) return undefined
    await this.press('Enter')
    let ended = await this.readAfterwards(index)
    // The field loses the focus a moment after Enter.
    for (let turn = 0; ended?.hasFocus && turn < 20; turn++) ended = await this.readAfterwards(index)
    if (ended?.value.includes('\n')) return 'breaks the line at Enter, and asks for no notes'
    return ended?.hasFocus ? 'is not ended by Enter' : undefined
  }
}
