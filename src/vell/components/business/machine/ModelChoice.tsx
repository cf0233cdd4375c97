/*
 * Lets the user say that any model will do, or go on to pick certain ones. It keeps no state: the
 * tick follows `value`, and a press only reports the wanted value through `onChange`. Pressing the
 * ticked row reports FULLY again, so the way to PARTIALLY is the button below, which needs
 * `hasModels` and disappears once PARTIALLY is the value.
 */
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconChevronDown } from '@/kit/icons/IconChevronDown'
import { IconCircle } from '@/kit/icons/IconCircle'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { constants } from '@/services/constants'

const { FULLY, PARTIALLY } = constants.spu.select

type Props = {
  value?: number | null
  /** There are models to choose from. */
  hasModels?: boolean
  onChange?: (change: { value: number }) => void
}

/** Whether any model of a type will do, or only some, which another field then lists. */
export function ModelChoice({ value, hasModels = false, onChange }: Props) {
  // Compared with PARTIALLY rather than FULLY, so that a field with no value yet (null or
  // undefined) counts as any model.
  const isAny = value !== PARTIALLY
  const Mark = isAny ? IconCheckCircleFilled : IconCircle
  return (
    <>
      <Touchable
        role="checkbox"
        aria-checked={isAny}
        style="row items-center justify-between min-height-40"
        onPress={() => onChange?.({ value: FULLY })}
      >
        <Text style="text-16">不限型号</Text>
        <Mark width={24} height={24} style={css(isAny ? 'text-primary' : 'text-3')} />
      </Touchable>
      {isAny && hasModels ? (
        <>
          <Separator style="mt-12" />
          <Button
            type="flat"
            style="height-44 mb--12"
            textStyle="text-2"
            IconRight={IconChevronDown}
            onPress={() => onChange?.({ value: PARTIALLY })}
          >
            选择指定型号
          </Button>
        </>
      ) : null}
    </>
  )
}
