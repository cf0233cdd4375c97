import { useEffect, useRef } from 'react'
import { Card } from './Card'
import { css } from './css'
import { InputText } from './InputText'
import { ModalElement } from './overlays/ModalElement'
import type { ModalHandle } from './overlays/ModalElement'
import { Suggestions } from './Suggestions'
import { useSuggestions } from './hooks/useSuggestions'
import type { SuggestingInputProps } from './hooks/useSuggestions'
import { ScrollArea } from './ScrollArea'
import { Text } from './Text'
import { Touchable } from './Touchable'
import { View } from './View'
import type { ViewHandle } from './View'

/** A text input with suggestions in a list that opens over what lies below it. */
export function InputSearch(props: SuggestingInputProps) {
  const { text, list, records, titleOf, choose, close, inputProps } = useSuggestions(props, 0)
  const anchor = useRef<ViewHandle>(null)
  const popover = useRef<ModalHandle>(null)
  useEffect(() => {
    if (records.length) popover.current?.show()
    else popover.current?.hide()
  }, [records])

  return (
    <View ref={anchor}>
      <InputText
        {...inputProps}
        onBlur={(event) => {
          close()
          inputProps.onBlur?.(event)
        }}
        onKeyPress={(event) => {
          // Layers close on Escape by themselves, but hear no key that is pressed in a field.
          if (event.nativeEvent.key === 'Escape') close()
          inputProps.onKeyPress?.(event)
        }}
      />
      <ModalElement ref={popover} anchorRef={anchor} keepsFocus style="bg-transparent" onHide={close}>
        <Suggestions ref={list} titles={records.map(titleOf)} style="shrink-1">
          <Card style={styles.card}>
            <ScrollArea style="max-height-200">
              {records.map((record, index) => (
                <Touchable
                  key={index}
                  keyboardPreserved
                  style="ph-12 pv-10 min-height-44 justify-center"
                  onPress={() => choose(record)}
                >
                  <Text style="text-16" highlightedTexts={[text]} highlightedStyle="text-warning">
                    {titleOf(record)}
                  </Text>
                </Touchable>
              ))}
            </ScrollArea>
          </Card>
        </Suggestions>
      </ModalElement>
    </View>
  )
}

const styles = css.create({
  card: css('mh-0 mt-8 pa-0 shrink-1 border-0.5 border-light-grey overflow-hidden', {
    boxShadow: '0 4px 16px rgba(27, 30, 43, 0.12)',
  }),
})
