import { Figure } from '@/kit/Figure'
import type { FigureProps } from '@/kit/Figure'

type Props = Omit<FigureProps, 'format' | 'missing'>

/** A sum as the server has calculated it. */
export const Yuan = (props: Props) => (
  <Figure unit="元" {...props} missing="0.00" format={(value) => (value === 0 ? '0.00' : String(value))} />
)
