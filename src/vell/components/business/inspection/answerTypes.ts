export const ANSWER_SCOPE = { ON_CONTENT: 'ON_CONTENT', ON_ITEM: 'ON_ITEM' } as const

export const CHECK_TYPE = {
  OPERATION_VISUAL: { value: 'OPERATION_VISUAL', label: '操作及目视' },
  OPERATION: { value: 'OPERATION', label: '操作' },
  VISUAL: { value: 'VISUAL', label: '目视' },
  IOT_CHECK: { value: 'IOT_CHECK', label: '目视' },
} as const

/** The answer that finds nothing wrong. */
export const NORMAL_VALUE = 'NORMAL'

type InputType = string | null | undefined

const inputModes = new Map<InputType, 'number' | 'input'>([
  ['NUMBER', 'number'],
  ['TEXT', 'input'],
])
const getFormInputMode = (inputType?: InputType) => inputModes.get(inputType)

const upload = {
  uploadPicKey: 'uploadPic',
  uploadPicCountKey: 'uploadPicCount',
  hasTextKey: 'hasText',
  textCountKey: 'textCount',
  picListKey: 'picList',
  textContentKey: 'textContent',
  uploadTypeKey: 'uploadType',
} as const

const choice = {
  optionsKey: 'choiceItems',
  labelKey: 'item',
  valueKey: 'itemValue',
  claimKey: 'claim',
  ...upload,
  getFormItemType: (_?: InputType) => 'selector' as const,
} as const

const typed = { typeKey: 'inputType', minKey: 'minValue', maxKey: 'maxValue', getFormInputMode } as const

/** For each type of answer: the names of the members that define it, and the form item that takes it. */
export const ANSWER_TYPE = {
  SINGLE_CHOICE: {
    value: 'SINGLE_CHOICE',
    ...choice,
    minUploadPicCountKey: 'minUploadPicCount',
    maxUploadPicCountKey: 'maxUploadPicCount',
    demoPicKey: 'demoPic',
    demoPicListKey: 'demoPicList',
  },
  MULTIPLE_CHOICES: { value: 'MULTIPLE_CHOICES', ...choice },
  IOT_CHECK: {
    value: 'IOT_CHECK',
    ...typed,
    iotValueKey: 'iotValueKey',
    getFormItemType: (inputType?: InputType) => (inputType === 'NUMBER' ? ('input' as const) : undefined),
  },
  COMMON_INPUT: {
    value: 'COMMON_INPUT',
    ...typed,
    getFormItemType: (inputType?: InputType) =>
      getFormInputMode(inputType) ? ('input' as const) : undefined,
  },
  UPLOAD: {
    value: 'UPLOAD',
    ...upload,
    demoPicKey: 'demoPic',
    demoPicListKey: 'demoPicList',
  },
} as const
