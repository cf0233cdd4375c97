import { isIOS } from '@/phone/platform'

/** As many letters as the sounds of a phrase have. */
const composed = 30

/** iOS counts the letters of what is still being composed: at the end of a short text 庄 ("zhuang") could not be written. */
export const systemLimit = (limit: number) => (isIOS ? limit + composed : limit)

/** Letters at the end may become a character yet: they are cut when the user is done. */
export const withinLimit = (text: string, limit: number, isDone: boolean) =>
  text.length > limit && (isDone || !/[a-z][a-z' ]*$/i.test(text)) ? text.slice(0, limit) : text
