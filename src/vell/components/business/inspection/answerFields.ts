/*
 * Turns the description of an answer into form fields: the value, then photos, then a text, each
 * only if the answer calls for it. `ANSWER_TYPE` supplies the field types and the names of keys,
 * and `withinLimits` checks typed numbers.
 */
import type { BareValue, FieldDescriptor } from '@/kit/form/types'
import { listOf } from '@/services/listOf'
import { ANSWER_TYPE } from './answerTypes'
import type { CheckAnswer } from './types'

const withinLimits =
  ({ minValue, maxValue }: CheckAnswer) =>
  (value: BareValue) => {
    // An empty text becomes 0 here, not NaN, so a missing answer is a matter for `required`.
    const number = Number(value)
    if (Number.isNaN(number)) return '请输入数字'
    // Limits are inclusive, and a limit of 0 counts. With 0 and 10, "10" passes and "10.5" gives
    // "不能大于10".
    if (minValue != null && number < Number(minValue)) return `不能小于${minValue}`
    if (maxValue != null && number > Number(maxValue)) return `不能大于${maxValue}`
    return true
  }

/** The chosen or typed answer itself; photos alone have none. */
function valueField(answer: CheckAnswer, name: string): FieldDescriptor[] {
  const { answerType, inputType } = answer
  const frame = { name, label: '检查结果', required: true }
  switch (answerType) {
    case 'SINGLE_CHOICE':
    case 'MULTIPLE_CHOICES': {
      const { getFormItemType, optionsKey, labelKey, valueKey } = ANSWER_TYPE[answerType]
      const multiple = answerType === 'MULTIPLE_CHOICES'
      // Where the options lie in the answer depends on its type, so the key comes from the table.
      const options = listOf(answer[optionsKey])
      const type = getFormItemType()
      return [{ ...frame, type, appearance: 'button', options, labelKey, valueKey, multiple }]
    }
    case 'IOT_CHECK':
    case 'COMMON_INPUT': {
      const { getFormItemType, getFormInputMode } = ANSWER_TYPE[answerType]
      const isNumber = getFormInputMode(inputType) === 'number'
      const type = getFormItemType(inputType)
      // An `inputType` without a field type gives no value field.
      if (!type) return []
      if (!isNumber) return [{ ...frame, type }]
      return [{ ...frame, type, keyboardType: 'decimal-pad', rules: [withinLimits(answer)] }]
    }
  }
  // Reached by "UPLOAD", among others.
  return []
}

/** The fields that take one answer. Their names start with `prefix`. */
export function answerFields(answer: CheckAnswer | null | undefined, prefix = ''): FieldDescriptor[] {
  if (!answer) return []
  const { picListKey, textContentKey } = ANSWER_TYPE.UPLOAD
  // Photos can accompany any answer, but are required only when they are the answer.
  const takesPhotos = answer.uploadPic || answer.answerType === 'UPLOAD'
  const photos: FieldDescriptor = {
    name: `${prefix}${picListKey}`,
    label: '照片',
    type: 'uploaderImage',
    required: answer.answerType === 'UPLOAD',
    maxFiles: answer.maxUploadPicCount ?? answer.uploadPicCount ?? 1,
  }
  // Optional, and limited to 200 characters if the answer sets no `textCount`.
  const text: FieldDescriptor = {
    name: `${prefix}${textContentKey}`,
    label: '说明',
    multiline: true,
    maxLength: answer.textCount ?? 200,
    countable: true,
  }
  // With the prefix "0." the first name is "0.value". The value comes first because
  // `OnContentFormList` attaches the rule to the first field.
  return [
    ...valueField(answer, `${prefix}value`),
    ...(takesPhotos ? [photos] : []),
    ...(answer.hasText ? [text] : []),
  ]
}
