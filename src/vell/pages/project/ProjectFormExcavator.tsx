import type { ScreenProps } from '@/services/routes'
import ProjectForm from './ProjectForm'

export default function ProjectFormExcavator(props: ScreenProps<'/project/form'>) {
  return <ProjectForm {...props} isExcavator />
}
