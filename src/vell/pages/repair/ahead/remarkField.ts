import { note } from '../fault/partFields'

/** Some lines that the user has to write. */
export const remarkField = <Name extends string>(name: Name, label: string, placeholder: string) =>
  ({ ...note(name, label, placeholder), required: true, inputStyle: 'min-height-72' }) as const
