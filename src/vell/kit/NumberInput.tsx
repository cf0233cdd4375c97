import type { ReactNode } from 'react'
import { InputNumber } from './InputNumber'
import type { InputNumberProps } from './InputNumber'

export type NumberInputProps = Omit<InputNumberProps, 'label'> & { children?: ReactNode; required?: boolean }

/** The number stepper with its children as label. */
export function NumberInput({ children, required, ...props }: NumberInputProps) {
  return <InputNumber {...props} label={children} aria-required={required} />
}
