import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconLocation } from '@/kit/icons/IconLocation'
import { IconMedalFilled } from '@/kit/icons/IconMedalFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ProjectRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { IconLine } from '../screen/IconLine'
import { ProjectPicture } from './ProjectPicture'

type Props = {
  data: ProjectRecord
  /** Whatever it says, the detail then offers no actions. */
  readOnly?: boolean
  style?: StylePart
}

/** A construction project in a list. */
export function ProjectCard({ data, readOnly, style }: Props) {
  const { projectName, buildingCategoryIcon, areaAddress, tagList, markStatus } = data
  const tags = listOf(tagList)
  return (
    <Card style={css('row gap-12', style)} onPress={() => push('/project/detail', { ...data, readOnly })}>
      <ProjectPicture category={buildingCategoryIcon} />
      <View style="flex-1 gap-4">
        <View style="row items-center gap-4">
          <Text numberOfLines={1} style="text-16 text-500">
            {projectName || '-'}
          </Text>
          {Number(markStatus) === 1 ? (
            <IconMedalFilled
              width={18}
              height={18}
              style={css('text-primary flex-none')}
              aria-label="重点工程"
            />
          ) : null}
        </View>
        <IconLine Icon={IconLocation} text={areaAddress?.fullAddress || areaAddress?.addressTitle} />
        {tags.length ? (
          <View style="row wrap gap-4">
            {tags.map(({ tagId, tagName, tagColor }, index) => (
              <Badge key={tagId ?? index} size="sm" color={tagColor}>
                {tagName}
              </Badge>
            ))}
          </View>
        ) : null}
      </View>
    </Card>
  )
}
