import { Text } from '@/kit/Text'
import type { ChoiceEvent, Notice } from '@/services/overlays'
import { openActionSheet, openAlert } from './dialogs'

/** What code below the kit asks the overlay host to show. */
export function showNotice({ text, highlightedTexts, ...options }: Notice) {
  const body = (
    <Text style="text-2 text-16" highlightedTexts={highlightedTexts}>
      {text}
    </Text>
  )
  void openAlert({ ...options, text: body })
}

export async function answerChoice({ texts, answer }: ChoiceEvent) {
  let chosen = -1
  await openActionSheet({
    actions: texts.map((text, place) => ({
      text,
      onPress() {
        chosen = place
      },
    })),
  })
  answer(chosen)
}
