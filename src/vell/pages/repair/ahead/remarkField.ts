/** Some lines that the user has to write. */
export const remarkField = <Name extends string>(name: Name, label: string, placeholder: string) =>
  ({
    name,
    label,
    placeholder,
    type: 'input',
    required: true,
    multiline: true,
    countable: true,
    maxLength: 200,
    containerStyle: 'bg-fill-1 rounded-8 pa-12',
    inputStyle: 'min-height-72',
  }) as const
