import type { ProjectRecord } from '@/services/apis/types'

export const isKeyProject = ({ markStatus }: ProjectRecord) => Number(markStatus) === 1
