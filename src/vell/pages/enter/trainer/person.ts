/** What is wrong with a name, which may have five letters or characters at most. */
export function nameFault(name: string) {
  if (!name) return '姓名不可为空'
  if (!/^[A-Za-z\u4E00-\u9FA5]+$/.test(name)) return '姓名只能填写中文或字母'
  return name.length > 5 ? '请填写5个字以内的姓名' : ''
}

/** What is wrong with an identity number; it may be left out. */
export const idCardFault = (number: string) =>
  !number || /^[0-9A-Za-z]{18}$/.test(number) ? '' : '请输入正确的18位身份号'
