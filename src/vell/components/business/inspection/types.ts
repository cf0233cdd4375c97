import type { Amount, Sparse } from '@/services/apis/types'

type CheckContent = Sparse<{ contentName: string; checkRule: string }>

/** What kind of answer a step wants. */
export type CheckAnswer = Sparse<{
  answerType: string
  choiceItems: Sparse<{ item: string; itemDesc: string; itemValue: string }>[]
  inputType: string
  minValue: Amount
  maxValue: Amount
  uploadPic: boolean
  uploadPicCount: number
  maxUploadPicCount: number
  hasText: boolean
  textCount: number
}>

/** One step of a machine's inspection. */
export type CheckStep = Sparse<{
  /** "ON_CONTENT": an answer for each of the contents; else one for the whole item. */
  answerScope: string
  checkItemName: string
  checkContents: CheckContent[]
  checkAnswer: CheckAnswer
}>

export const isChoice = (answer?: CheckAnswer | null) =>
  answer?.answerType === 'SINGLE_CHOICE' || answer?.answerType === 'MULTIPLE_CHOICES'
