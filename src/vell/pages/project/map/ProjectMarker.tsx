import { Chevron } from '@/kit/Chevron'
import { css, unit } from '@/kit/css'
import { isKeyProject } from '@/components/business/project/isKeyProject'
import { IconProjectGuide } from '@/kit/icons/IconProjectGuide'
import { IconProjectHighlightMarker } from '@/kit/icons/IconProjectHighlightMarker'
import { IconProjectNormalMarker } from '@/kit/icons/IconProjectNormalMarker'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ProjectPoint } from './layoutMarkers'

export const markerText = ({ project, samePosition }: ProjectPoint) =>
  samePosition ? `此处工有${samePosition + 1}个工程` : project.projectName || '-'

/** A project's pin. The selected one says what it is and that a press leads there. */
export function ProjectMarker({ point }: { point: ProjectPoint }) {
  const { project, isSelected } = point
  const Pin = isKeyProject(project) ? IconProjectHighlightMarker : IconProjectNormalMarker
  const side = unit(isSelected ? 56 : 48)
  return (
    <View style="items-center">
      {isSelected ? (
        <>
          <View style="row items-center gap-8 bg-white rounded-8 ph-12 pv-8 border-1 border-line-1">
            <IconProjectGuide width={20} height={20} style={css('text-primary')} />
            <View>
              <Text numberOfLines={1} style="text-14 text-500 max-width-125">
                {markerText(point)}
              </Text>
              <Text style="text-12 text-primary">导航去这里</Text>
            </View>
            <Chevron />
          </View>
          <View style={styles.tail} />
        </>
      ) : null}
      <Pin width={side} height={side} />
    </View>
  )
}

const styles = css.create({
  tail: {
    width: 0,
    height: 0,
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderTopWidth: 6,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderTopColor: '#ffffff',
  },
})
