import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'

/** Over the cards of a section, with a word on what to do there. */
export const SectionTitle = ({ children, hint }: { children: string; hint: string }) => (
  <View style="ph-12 pt-16 gap-4">
    <Title role="heading">{children}</Title>
    <Text style="text-12 text-2">{hint}</Text>
  </View>
)
