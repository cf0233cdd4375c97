import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { FileRecord, FoundCustomer, VisitContent, VisitPurpose } from '@/services/apis/types'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'

/** The first picture, which opens them all; nothing when there is none. */
export function picturesOf(files?: FileRecord[] | null) {
  const pictures = listOf(files)
  if (!pictures.length) return null
  return (
    <Image
      source={pictures[0]}
      sourceSet={pictures}
      width={72}
      height={72}
      style="rounded-4"
      containerStyle="self-start"
    />
  )
}

/** The customers that were found, each opening his details; null when there are none. */
export function customersOf(customers: VisitPurpose['foundCustomers']) {
  const found = listOf<FoundCustomer>(Object.values(customers ?? {}))
  if (!found.length) return null
  return (
    <View style="flex-1 gap-8">
      {found.map(({ id, name, phone }, index) => (
        <Touchable
          key={id ?? index}
          hitSlop={4}
          style="row items-center min-height-24"
          onPress={() => push('/customer/detail', { id, readOnly: true })}
        >
          <Text style="flex-1">{`${name ?? ''}${phone ? `（${phone}）` : ''}`}</Text>
          <Chevron />
        </Touchable>
      ))}
    </View>
  )
}

type Project = NonNullable<VisitContent['relProjects']>[number]

const openBill = ({ projectId, customerId, merchantSignSubjectId, bizCode }: Project) =>
  push('/project-billing/project-detail', { projectId, customerId, merchantSignSubjectId, bizCode })

/** The sites for which money is owed. */
export const Projects = ({ projects }: { projects: Project[] }) => (
  <View style="flex-1 gap-12">
    {projects.map((project, index) => (
      <View key={project.projectId ?? index}>
        <View style="row items-center">
          <Text style="flex-1">{project.projectName || '-'}</Text>
          <Button type="flat" hitSlop={12} style="ml-12" onPress={() => openBill(project)}>
            详情
          </Button>
        </View>
        <Text style="text-12 text-2">{project.areaAddress?.fullAddress}</Text>
      </View>
    ))}
  </View>
)

/** A value with what belongs to it in small print. */
export const WithNotes = ({ value, notes }: { value?: string | null; notes: (string | false)[] }) => (
  <View style="flex-1 gap-4">
    <Text style="text-500">{value || '-'}</Text>
    {notes
      .filter((note) => note !== false)
      .map((note) => (
        <Text key={note} style="text-12 text-2">
          {note}
        </Text>
      ))}
  </View>
)
