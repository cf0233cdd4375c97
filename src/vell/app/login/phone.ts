import { Toast } from '@/services/overlays'
import { omega } from '@/services/omega'
import { telOf } from '@/services/phoneNumber'

/** With "g" all white space goes, not only that at the ends. */
export const trim = (text: string, mode = '') =>
  mode.toLowerCase() === 'g' ? text.replace(/\s/g, '') : text.trim()

export const isPhone = (text: string) => /^1\d+$/.test(trim(text, 'g'))

const GROUPED_LENGTH = 13

/** 138 0000 0001; a text that can't become a phone number stays as it is. */
export function grouped(text: string) {
  const tel = trim(text, 'g')
  return isPhone(tel)
    ? `${tel.slice(0, 3)} ${tel.slice(3, 7)} ${tel.slice(7, 11)}`.trim()
    : tel.slice(0, GROUPED_LENGTH)
}

/** Groups the digits as the user types, and warns him when they can't be a phone number. */
export function phoneSeparated(text: string) {
  const tel = telOf(text)
  if (tel.length > 2 && !isPhone(tel)) {
    omega.onEvent('rizad_loginputphone_error_sw', { tel })
    Toast.show('请输入有效的手机号码')
  }
  return grouped(tel)
}
