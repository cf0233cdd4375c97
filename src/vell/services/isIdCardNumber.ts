const birthday = '(0\\d|1[0-2])([0-2]\\d|3[01])'
const shape = new RegExp(`^([1-9]\\d{7}${birthday}\\d{3}|[1-9]\\d{5}[1-9]\\d{3}${birthday}\\d{3}[\\dXx])$`)

/** Cards of the first generation have 15 digits. */
export const isIdCardNumber = (text: unknown) => shape.test(String(text ?? ''))
