import { ScrollView } from 'react-native'
import { open } from '@/phone/links'
import { css } from '@/kit/css'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { closeLayer, openLayer } from './layers'
import { ModalBottomView } from './ModalBottomView'

export type MapLink = readonly [label: string, url: string]

/** Asks which map app, or which download page, to open. */
export function pickMap({ title, options = [] }: { title?: string; options?: readonly MapLink[] }) {
  const owner = {}
  const choose = (url: string) => {
    // Only the phone knows whether the app is there; when it refuses, the user is back where they were.
    if (closeLayer(owner)) open(url).catch(() => undefined)
  }
  openLayer({
    owner,
    persistent: true,
    style: 'justify-end',
    slides: true,
    label: title,
    onEscape: () => closeLayer(owner),
    render: () => (
      <ModalBottomView isOverFlowDetail title={title} onCancel={() => closeLayer(owner)}>
        <ScrollView keyboardShouldPersistTaps="handled" style={css('flex-auto')} alwaysBounceVertical={false}>
          {options.map(([label, url], index) => (
            <Touchable key={url} style="min-height-52 justify-center" onPress={() => choose(url)}>
              {index > 0 && <Separator style="absolute top-0 left-0 right-0" />}
              <Text style="text-1 text-16 text-400 text-center">{label}</Text>
            </Touchable>
          ))}
        </ScrollView>
      </ModalBottomView>
    ),
  })
}
