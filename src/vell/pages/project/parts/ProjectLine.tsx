import { ProjectTags } from '@/components/business/project/ProjectTags'
import { css } from '@/kit/css'
import { IconLocation } from '@/kit/icons/IconLocation'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ProjectRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** A project's name, place and tags, as the picking screens list it. */
export function ProjectLine({ project, search }: { project: ProjectRecord; search?: string }) {
  const { projectName, areaAddress, tagList } = project
  return (
    <View style="flex-1 gap-6">
      <Text
        style="text-16 text-500"
        highlightedTexts={search ? [search] : undefined}
        highlightedStyle="text-warning"
      >
        {projectName || '-'}
      </Text>
      {areaAddress?.fullAddress ? (
        <View style="row">
          <IconLocation width={14} height={14} style={css('text-3 mr-4 mt-2')} />
          <Text style="flex-1 text-12 text-2">{areaAddress.fullAddress}</Text>
        </View>
      ) : null}
      <ProjectTags tags={listOf(tagList).filter(({ tagId }) => tagId)} />
    </View>
  )
}
