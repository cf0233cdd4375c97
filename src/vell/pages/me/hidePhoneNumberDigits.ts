/** Hides the middle of a phone number. A text that has other lengths, or holds anything but digits, stays as it is. */
export function hidePhoneNumberDigits(phone: string, [head, middle, tail] = [3, 4, 4]) {
  return phone.replace(new RegExp(`^(\\d{${head}})\\d{${middle}}(\\d{${tail}})$`), '$1****$2')
}
