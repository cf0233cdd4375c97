import { css, styleVariables } from './css'
import { IconCheckBox } from './icons/IconCheckBox'
import { IconCheckBoxFilled } from './icons/IconCheckBoxFilled'
import { IconCheckCircleFilled } from './icons/IconCheckCircleFilled'
import { IconCircle } from './icons/IconCircle'

/** The round mark of one choice, or the square one where several can be chosen. */
export function ChoiceMark({ isChecked, isSquare }: { isChecked: boolean; isSquare?: boolean }) {
  const Filled = isSquare ? IconCheckBoxFilled : IconCheckCircleFilled
  const Open = isSquare ? IconCheckBox : IconCircle
  return isChecked ? (
    <Filled width={20} height={20} patternColor={styleVariables.colorWhite} style={css('text-primary')} />
  ) : (
    <Open width={20} height={20} patternColor={styleVariables.color1} style={css('text-3')} />
  )
}
