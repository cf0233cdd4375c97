import { SheetContent } from '@/components/business/screen/SheetContent'
import { css } from '@/kit/css'
import { IconSettings } from '@/kit/icons/IconSettings'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

const parts = [
  { name: '旧配件', tint: 'text-3', tilt: '-14deg' },
  { name: '新配件', tint: 'text-primary', tilt: '0deg' },
]

/** How to photograph an old part with the new one. */
export const ModalContentPhotoExample = () => (
  <SheetContent buttonText="知道了">
    <View style="items-center gap-12">
      <View
        role="img"
        aria-label="新旧配件并排摆放"
        style="row items-center justify-center gap-24 width-306 height-184 rounded-8 bg-fill-2 max-width-100%"
      >
        {parts.map(({ name, tint, tilt }) => (
          <View key={name} style="items-center gap-8 pa-12 rounded-8 bg-white">
            <View style={css({ transform: [{ rotate: tilt }] })}>
              <IconSettings width={72} height={72} style={css(tint)} />
            </View>
            <Text style="text-12 text-2">{name}</Text>
          </View>
        ))}
      </View>
      <Text style="text-center">请将新旧配件/耗材并排摆放拍照</Text>
    </View>
  </SheetContent>
)
