import { css } from '@/kit/css'
import { IconProjectCity } from '@/kit/icons/IconProjectCity'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { idsOf } from '../parts/addresses'
import { ReceivableCard } from './ReceivableCard'
import type { ReceivableCardProps } from './ReceivableCard'

/** What is owed for a project. */
export function ProjectCard(props: ReceivableCardProps) {
  const { projectName, lessee, lessor } = props.data
  return (
    <ReceivableCard
      {...props}
      head={
        <>
          <View style="width-32 height-32 rounded-6 bg-brand-5 items-center justify-center">
            <IconProjectCity width={20} height={20} style={css('text-primary')} />
          </View>
          <Text style="flex-1 text-16 text-600">{projectName || '-'}</Text>
        </>
      }
      names={[
        ['承租方', lessee],
        ['出租方', lessor],
      ]}
      onOpen={() => props.navigation.push('/project-billing/project-detail', idsOf(props.data))}
    />
  )
}
