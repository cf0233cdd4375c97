/*
 * Shows the benefits as cards, two to a row, with a single bottom sheet that serves them all. A
 * press on a card stores its index, from which the sheet takes its title, text, picture and
 * ground, and then opens the sheet through its ref. The sheet's button closes it and hands over to
 * onStart, so where the application opens is the parent's business.
 */
import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Modal } from '@/kit/overlays/Modal'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Farm } from '@/services/farm'
import { benefits } from './benefitTexts'

/** Four promises; each opens a sheet that explains it and leads on to the application. */
export function Benefits({ onStart }: { onStart: () => void }) {
  const sheet = useRef<ModalHandle>(null)
  const [selected, setSelected] = useState(0)
  // The sheet is part of the tree before any press, so it needs content from the start: index 0,
  // which is also the fallback for an index outside the list.
  const { title, text, Picture, ground } = benefits[selected] ?? benefits[0]!

  const explain = (index: number) => {
    Farm.plant({ key: 'vell_app_settle_guide_tips_ck', method: 'click-static', params: { index } })
    setSelected(index)
    sheet.current?.show()
  }
  const start = () => {
    sheet.current?.hide()
    onStart()
  }

  // Two cards of 48.2% take 96.4% of the row and leave 3.6% as the gap between them; a third one
  // wraps.
  return (
    <Card>
      <Text role="heading" style="text-1 text-18 text-500">
        入驻后，您将获得
      </Text>
      <View style="row wrap justify-between">
        {benefits.map((benefit, index) => (
          <Touchable
            key={benefit.title}
            throttleTime={300}
            onPress={() => explain(index)}
            style={css('width-48.2% mt-12 pt-12 pb-10 items-center rounded-8', benefit.ground)}
          >
            <benefit.Picture style="width-117 height-78" />
            <Text style="text-1 text-14 text-500 mt-8">{benefit.title}</Text>
          </Touchable>
        ))}
      </View>

      <Modal.Bottom ref={sheet} title={title} gestureDisabled childrenStyle="pa-16">
        <Text style="text-2 text-15 line-height-24">{text}</Text>
        <View style={css('items-center mt-16 mb-24 pv-20 rounded-12', ground)}>
          <Picture style="width-192 height-128" />
        </View>
        <Button size="xxl" onPress={start}>
          立即入驻
        </Button>
      </Modal.Bottom>
    </Card>
  )
}
