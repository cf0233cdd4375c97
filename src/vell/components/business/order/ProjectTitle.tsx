import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { CopyButton } from '../screen/CopyButton'

/** The site that a record is about, with its name to copy. */
export const ProjectTitle = ({ name }: { name?: string | null }) => (
  <View style="row items-center gap-8">
    <Text style={css('text-18 text-600', { flexShrink: 1 })}>{name || '-'}</Text>
    <CopyButton text={name} what="工程名称" />
  </View>
)
