import type { ScreenProps } from '@/services/routes'
import ProjectPicker from './ProjectPicker'

export default function ProjectPickerExcavator(props: ScreenProps) {
  return <ProjectPicker {...props} isExcavator />
}
