import { IconProjectCity } from '@/kit/icons/IconProjectCity'
import { IconProjectGym } from '@/kit/icons/IconProjectGym'
import { IconProjectMachine } from '@/kit/icons/IconProjectMachine'
import { IconProjectOffice } from '@/kit/icons/IconProjectOffice'
import { IconProjectPark } from '@/kit/icons/IconProjectPark'
import { IconProjectRoad } from '@/kit/icons/IconProjectRoad'

/** What is built, by the number that the server gives it. */
export const projectCategoryIcons = [
  IconProjectCity,
  IconProjectOffice,
  IconProjectPark,
  IconProjectGym,
  IconProjectRoad,
  IconProjectMachine,
  IconProjectCity,
]
