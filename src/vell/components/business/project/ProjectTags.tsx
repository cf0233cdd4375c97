import { Badge } from '@/kit/Badge'
import { View } from '@/kit/View'
import type { Tag } from '@/services/apis/types'

/** What the server has noted about a project. */
export function ProjectTags({ tags }: { tags: readonly Tag[] }) {
  if (!tags.length) return null
  return (
    <View style="row wrap gap-6">
      {tags.map(({ tagId, tagName, tagColor }, index) => (
        <Badge key={tagId ?? index} size="sm" color={tagColor}>
          {tagName}
        </Badge>
      ))}
    </View>
  )
}
