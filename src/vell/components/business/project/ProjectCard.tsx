import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconLocation } from '@/kit/icons/IconLocation'
import { IconMedalFilled } from '@/kit/icons/IconMedalFilled'
import { NameLine } from '@/kit/NameLine'
import { View } from '@/kit/View'
import type { ProjectRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { IconLine } from '../screen/IconLine'
import { MarkableCard } from '../screen/MarkableCard'
import { isKeyProject } from './isKeyProject'
import { ProjectPicture } from './ProjectPicture'
import { ProjectTags } from './ProjectTags'

type Props = {
  data: ProjectRecord
  /** Any value, even `false`, takes the actions off the detail. */
  readOnly?: boolean
  /** Makes it a key project, or no longer: the card then slides aside for it. */
  onMark?: () => void
  style?: StylePart
}

/** A construction project in a list. */
export function ProjectCard({ data, readOnly, onMark, style }: Props) {
  const { projectName, buildingCategoryIcon, areaAddress, tagList } = data
  const isKey = isKeyProject(data)
  const openDetail = () => push('/project/detail', { ...data, readOnly })

  return (
    <MarkableCard
      isMarked={isKey}
      names={['标记为重点', '取消标记']}
      onMark={onMark}
      style={style}
      onPress={openDetail}
    >
      <ProjectPicture category={buildingCategoryIcon} />
      <View style="flex-1 gap-4">
        <View style="row items-center gap-4">
          <NameLine style="text-16 text-500">{projectName || '-'}</NameLine>
          {isKey ? (
            <IconMedalFilled
              role="img"
              aria-label="重点工程"
              width={18}
              height={18}
              style={css('text-primary')}
            />
          ) : null}
        </View>
        <IconLine Icon={IconLocation} text={areaAddress?.fullAddress || areaAddress?.addressTitle} />
        <ProjectTags tags={listOf(tagList)} />
      </View>
    </MarkableCard>
  )
}
