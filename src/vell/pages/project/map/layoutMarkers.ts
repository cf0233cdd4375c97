import { positionOf } from '@/components/business/map/places'
import { isKeyProject } from '@/components/business/project/isKeyProject'
import type { Position } from '@/kit/map/projection'
import type { ProjectRecord } from '@/services/apis/types'

/** Projects at the very same place share a marker. */
export type ProjectPoint = {
  position: Position
  /** The key project among them, if there is one. */
  project: ProjectRecord
  /** How many more stand there. */
  samePosition: number
  isSelected: boolean
}

const keyOf = ({ latitude, longitude }: Position) => `${latitude},${longitude}`

/** What the map and the list below it show: the projects at the selected place, and all others that have a place. */
export function layoutMarkers(projects: readonly ProjectRecord[], place?: Position) {
  const points = new Map<string, ProjectPoint>()
  const selected: ProjectRecord[] = []
  const others: ProjectRecord[] = []
  for (const project of projects) {
    const position = positionOf(project.areaAddress)
    if (!position) continue
    const key = keyOf(position)
    const isSelected = place !== undefined && keyOf(place) === key
    const list = isSelected ? selected : others
    list.push(project)
    const before = points.get(key)
    points.set(key, {
      position,
      project: before && !isKeyProject(project) ? before.project : project,
      samePosition: before ? before.samePosition + 1 : 0,
      isSelected,
    })
  }
  return { points: [...points.values()], selected, others }
}

export type ProjectLayout = ReturnType<typeof layoutMarkers>

/** A search's radius in metres: half of what the map shows and ten kilometres more, up to `FURTHEST`. */
export const FURTHEST = 100_000
export const radiusFor = (diagonal: number) => Math.min(FURTHEST, diagonal * 500 + 10_000)
