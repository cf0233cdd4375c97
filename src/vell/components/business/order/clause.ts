import type { Amount } from '@/services/apis/types'

/** A piece of a contract's text: fixed wording, a figure of the order, or what nobody may overlook. */
export type ClauseRun = { text: string; role?: 'figure' | 'notice' }

type Filled = Amount | ClauseRun | null | undefined

const figure = (filled: Filled): ClauseRun =>
  filled && typeof filled === 'object' ? filled : { text: String(filled ?? ''), role: 'figure' }

/** What is filled in stands out from the wording: clause`每月 ${day} 号为对账日`. */
export const clause = (wording: TemplateStringsArray, ...filled: Filled[]): ClauseRun[] =>
  wording
    .flatMap((text, index): ClauseRun[] => [{ text }, ...filled.slice(index, index + 1).map(figure)])
    .filter(({ text }) => text)

export const notice = (text: string): ClauseRun => ({ text, role: 'notice' })
