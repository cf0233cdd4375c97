const mask = (text: string, head: number, stars: string) => text.slice(0, head) + stars + text.slice(-4)

type Text = string | null | undefined

export const stringFormat = {
  phoneEncrypt: (text: Text) => (text && text.length > 4 ? mask(text, 3, '****') : text),
  /** In groups of four, as it stands on a bank card. */
  bankAccount: (text: Text) => String(text ?? '').replace(/(.{4})/g, '$1 '),
  idNumberEncrypt: (text: Text) => (text && text.length > 4 ? mask(text, 6, '********') : text),
}

export const phoneUtil = {
  /** Stars the middle of the first number of seven digits or more. */
  mask: (value?: string | number | null) => value && String(value).replace(/(\d{3})\d{4}/, '$1****'),
}
