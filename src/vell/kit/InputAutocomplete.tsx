import { Badge } from './Badge'
import { InputText } from './InputText'
import { Suggestions } from './Suggestions'
import { useSuggestions } from './hooks/useSuggestions'
import type { SuggestingInputProps } from './hooks/useSuggestions'
import { Separator } from './Separator'
import { Text } from './Text'
import { Touchable } from './Touchable'
import { View } from './View'

/** A text input with suggestions listed below it. */
export function InputAutocomplete(props: SuggestingInputProps) {
  const { text, list, records, titleOf, choose, inputProps } = useSuggestions(props, 500)
  return (
    <View>
      <InputText {...inputProps} />
      {records.length ? (
        <Suggestions ref={list} titles={records.map(titleOf)} style="mt-8">
          <Separator />
          {records.map((record, index) => (
            <Touchable
              key={index}
              keyboardPreserved
              style="row items-center min-height-44"
              onPress={() => choose(record)}
            >
              <Text style="text-16" highlightedTexts={[text]} highlightedStyle="text-warning">
                {titleOf(record)}
              </Text>
              {record.label ? (
                <Badge size="xs" style="ml-4">
                  {String(record.label)}
                </Badge>
              ) : null}
            </Touchable>
          ))}
        </Suggestions>
      ) : null}
    </View>
  )
}
