/** The options of a question that is answered by yes or no. */
export const yesOrNo = (yes: unknown = true, no: unknown = false) => [
  { label: '是', value: yes },
  { label: '否', value: no },
]
