import { styleVariables } from '../css'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { Stamp } from './parts/Stamp'

/** An empty stamp; its user writes the status over it. */
export function IconLeadStatus({ patternColor = styleVariables.colorTagDanger, ...props }: IconProps) {
  return (
    <Drawing canvas={70} {...props}>
      <Stamp color={patternColor} />
    </Drawing>
  )
}
