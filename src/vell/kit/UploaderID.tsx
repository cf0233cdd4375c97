/*
 * Draws one photo uploader per side of the card and joins their changes into a single value keyed
 * by side. Each child sees its own side's list only, and the remaining props, such as disabled,
 * reach every side.
 */
import { memo, useImperativeHandle } from 'react'
import type { FileRecord } from '@/services/apis/types'
import { unit } from './css'
import { IconIdCardBadgeColorful } from './icons/IconIdCardBadgeColorful'
import { IconIdCardPersonColorful } from './icons/IconIdCardPersonColorful'
import { quietHandle } from './shared/quietHandle'
import { UploaderImage } from './UploaderImage'
import type { UploaderImageProps } from './UploaderImage'
import { View } from './View'

const sides = {
  idCardFront: { name: '身份证人像面', Picture: IconIdCardPersonColorful },
  idCardBack: { name: '身份证国徽面', Picture: IconIdCardBadgeColorful },
}
type Side = keyof typeof sides
type Photos = Partial<Record<Side, FileRecord[] | null>>

export type UploaderIDProps = Omit<UploaderImageProps, 'value' | 'onChange' | 'renderTrigger'> & {
  types?: readonly Side[]
  /** By side, each a list of its one photo. */
  value?: Photos | null
  onChange?: (event: { value: Photos }) => void
}

function Sides({ ref, types = ['idCardFront', 'idCardBack'], value, onChange, ...props }: UploaderIDProps) {
  useImperativeHandle(ref, () => quietHandle)
  return (
    <View style="row wrap gap-16">
      {types.map((side) => {
        const { name, Picture } = sides[side]
        // Props after the spread override the caller's. In onChange, slice(-1) keeps the newest
        // photo, so [甲, 丙] becomes [丙], and spreading the old value first preserves the other
        // side. A null value spreads to nothing, leaving just the changed side.
        return (
          <UploaderImage
            {...props}
            key={side}
            aria-label={name}
            replaceable
            triggerStyle="bg-transparent"
            renderTrigger={() => <Picture width={unit(120)} height={unit(80)} />}
            value={value?.[side]}
            onChange={(event) => onChange?.({ value: { ...value, [side]: event.value.slice(-1) } })}
          />
        )
      })}
    </View>
  )
}

/** The two sides of an identity card. */
export const UploaderID = memo(Sides)
