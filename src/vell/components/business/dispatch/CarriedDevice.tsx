import type { ReactNode } from 'react'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CarriedLine } from '@/services/apis/types'
import { MachinePicture } from '../machine/MachinePicture'

type Props = { line: CarriedLine; children?: ReactNode }

/** So many machines of a type that a vehicle or a carrier moves. */
export const CarriedDevice = ({ line: { deviceImgUrl, deviceName, num }, children }: Props) => (
  <View style="row items-center gap-8">
    <MachinePicture address={deviceImgUrl} />
    <Text style="flex-1 text-14">
      {deviceName || '-'} <Text style="text-600 text-din">{`x${num || 0}`}</Text>
    </Text>
    {children}
  </View>
)
