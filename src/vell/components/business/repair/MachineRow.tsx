import type { ReactNode } from 'react'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { FileRecord, HeldId } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { omega } from '@/services/omega'

type Props = { id?: HeldId; image?: FileRecord | null; title?: string | null; children?: ReactNode }

/** The machine under repair; a press opens it. */
export function MachineRow({ id, image, title, children }: Props) {
  const open = () => {
    omega.onEvent('rizad_otcrepair_detail_device_ck')
    void navigate('/device/instance-detail', { deviceInstanceId: id })
  }
  return (
    <Touchable style="row items-start" onPress={open}>
      <Image
        source={image}
        resizeMode="cover"
        containerStyle="mr-12 rounded-4 overflow-hidden"
        style="width-48 height-48"
      />
      <View style="flex-1 gap-4">
        <View style="row items-center">
          <Text numberOfLines={1} style={css('text-16 text-500', { flexShrink: 1 })}>
            {title || '-'}
          </Text>
          <Chevron style="ml-6" />
        </View>
        {children}
      </View>
    </Touchable>
  )
}
