const PLATE = /[京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领][A-Z][A-Z0-9]{5,6}/

const isPlate = (text: unknown) => PLATE.test(String(text ?? ''))

export const plateRule = ({ value }: { value?: unknown }) => isPlate(value) || '请输入正确车牌号'

/** A plate has capital letters only: the phone's keyboard is asked for them. */
export const plateField = {
  label: '车牌号',
  multiline: false,
  autoCapitalize: 'characters' as const,
  rules: [plateRule],
}
