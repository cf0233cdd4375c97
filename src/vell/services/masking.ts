// Masks what a screen shows of phone, identity and bank numbers. What goes into logs is masked by `maskSecrets`.

const mask = (text: string, head: number, stars: string) => text.slice(0, head) + stars + text.slice(-4)

type Text = string | null | undefined

export const stringFormat = {
  phoneEncrypt: (text: Text) => (text && text.length > 4 ? mask(text, 3, '****') : text),
  /** In groups of four, as it stands on a bank card. */
  bankAccount: (text: Text) => String(text ?? '').replace(/(.{4})/g, '$1 '),
  idNumberEncrypt: (text: Text) => (text && text.length > 4 ? mask(text, 6, '********') : text),
}

export const phoneUtil = {
  /** Hides four digits of the first number of seven or more; what follows them stays. */
  mask: (value?: string | number | null) => value && String(value).replace(/(\d{3})\d{4}/, '$1****'),
}

/** Carriers call people of other firms: the screen shows no whole mobile number. Shorter ones have nothing to hide. */
export const maskedPhone = (phone?: string | null) =>
  String(phone ?? '').replace(/^(.{3}).{4}(?=.{4})/, '$1****')

/** Hides the middle of a phone number. A text that has other lengths, or holds anything but digits, stays as it is. */
export function hidePhoneNumberDigits(phone: string | number, [head, middle, tail] = [3, 4, 4]) {
  return String(phone).replace(new RegExp(`^(\\d{${head}})\\d{${middle}}(\\d{${tail}})$`), '$1****$2')
}

/** Hides all but three digits in front and four at the end of the first long number in a text. */
export const maskLongNumber = (phone: string) => phone.replace(/(\d{3})\d*(\d{4})/, '$1****$2')
