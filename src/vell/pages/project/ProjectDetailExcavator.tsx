import type { ScreenProps } from '@/services/routes'
import ProjectDetail from './ProjectDetail'

export default function ProjectDetailExcavator(props: ScreenProps<'/project/detail'>) {
  return <ProjectDetail {...props} isExcavator />
}
