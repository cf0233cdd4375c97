import type { ProjectRecord } from '@/services/apis/types'
import { useCompletion } from '../customer/useCompletion'

/** Stops an action that needs the project's place on the map, and offers to add it. */
export function useProject() {
  const askToComplete = useCompletion()

  return {
    addressValidate(project: ProjectRecord | null | undefined, title: string) {
      const { lat, lng } = project?.areaAddress ?? {}
      if (Number(lat) && Number(lng)) return true
      askToComplete({ form: 'project', record: project, title })
      return false
    },
  }
}
