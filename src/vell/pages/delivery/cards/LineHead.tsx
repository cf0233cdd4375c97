import { CarriedDevice } from '@/components/business/dispatch/CarriedDevice'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CarriedLine } from '@/services/apis/types'

/** Names the type of machine above its machines; with a picture where no machines are listed below. */
export const LineHead = ({ line, hasPicture }: { line: CarriedLine; hasPicture: boolean }) =>
  hasPicture ? (
    <CarriedDevice line={line} />
  ) : (
    <View style="row items-center gap-8">
      <View style="width-3 height-14 rounded-2 bg-primary" />
      <Text style="flex-1 text-14 text-500">
        {line.deviceName || '-'} <Text style="text-din">{`x${line.num || 0}`}</Text>
      </Text>
    </View>
  )
