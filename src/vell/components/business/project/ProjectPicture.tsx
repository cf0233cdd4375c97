import { css } from '@/kit/css'
import { IconProjectCity } from '@/kit/icons/IconProjectCity'
import { View } from '@/kit/View'
import type { ProjectRecord } from '@/services/apis/types'
import { projectCategoryIcons } from './projectCategoryIcons'

/** The picture of a project's building category. */
export function ProjectPicture({ category }: { category: ProjectRecord['buildingCategoryIcon'] }) {
  const Icon = projectCategoryIcons[Number(category)] ?? IconProjectCity
  return (
    <View style="flex-none width-48 height-48 rounded-8 bg-brand-5 items-center justify-center">
      <Icon width={28} height={28} style={css('text-primary')} />
    </View>
  )
}
