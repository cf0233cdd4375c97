import { useDeferredValue, useRef } from 'react'
import type { RefObject } from 'react'
import { Keyboard } from 'react-native'
import { ProjectCard } from '@/components/business/project/ProjectCard'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { Map as MapView } from '@/kit/Map'
import type { MapHandle } from '@/kit/Map'
import type { Position } from '@/kit/map/projection'
import { EmptyStatus } from '@/kit/ListStatus'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { ProjectRecord } from '@/services/apis/types'
import { geolocation } from '@/services/geolocation'
import { openOutsideMap } from '../parts/openOutsideMap'
import type { ProjectLayout, ProjectPoint } from './layoutMarkers'
import { markerText, ProjectMarker } from './ProjectMarker'
import { useNearProjects } from './useNearProjects'
import type { Conditions } from './useNearProjects'

/** More markers than these would only cover one another. */
const CROWD = 100

type Row = { caption: string } | { project: ProjectRecord; isSelected: boolean }

const rowsOf = ({ selected, others }: ProjectLayout): Row[] => [
  ...(selected.length ? [{ caption: '当前选择工程点' }] : []),
  ...selected.map((project) => ({ project, isSelected: true })),
  { caption: '周围工程点' },
  ...others.map((project) => ({ project, isSelected: false })),
]

const keyOf = (row: Row, index: number) => ('caption' in row ? row.caption : String(row.project.id ?? index))

const drawRow = ({ item }: { item: Row }) =>
  'caption' in item ? (
    <Title style="mh-12 mt-12">{item.caption}</Title>
  ) : (
    <ProjectCard data={item.project} style={item.isSelected && 'border-1 border-primary'} />
  )

type Props = {
  conditions: Conditions
  /** Where to look when the phone does not know its place. */
  fallback: RefObject<Position | undefined>
}

/** The projects around a place: on the map, and below it one under the other. */
export function ProjectMapView({ conditions, fallback }: Props) {
  const map = useRef<MapHandle>(null)
  const list = useRef<ListHandle>(null)
  const { layout, phase, select, retry, ...camera } = useNearProjects(map, conditions, fallback)

  // Many markers take a while to draw, and nothing waits for them. The list is drawn in one go: a fling that comes
  // between would ask it for rows that it does not have yet.
  const { points } = useDeferredValue(layout)

  const press = ({ isSelected, project, position }: ProjectPoint) => {
    if (isSelected) return openOutsideMap(project.areaAddress)
    select(position)
    list.current?.scrollToOffset({ offset: 0, animated: false })
  }
  const markers = points.map((point) => ({
    position: point.position,
    children: <ProjectMarker point={point} />,
    alone: point.isSelected,
    zIndex: point.isSelected ? 2 : Number(point.project.markStatus ?? 0),
    'aria-label': markerText(point),
    onPress: () => press(point),
  }))

  return (
    <View style="flex-1">
      <View style="flex-1" onTouchStart={() => Keyboard.dismiss()}>
        <MapView
          ref={map}
          defaultZoom={12}
          defaultPosition={geolocation.getLastestLocation()}
          trafficEnabled
          markers={markers}
          clustered={markers.length > CROWD}
          {...camera}
        />
      </View>
      <View style="flex-1">
        <List
          ref={list}
          data={rowsOf(layout)}
          keyExtractor={keyOf}
          renderItem={drawRow}
          ListFooterComponent={layout.others.length ? null : <EmptyStatus phase={phase} retry={retry} />}
        />
      </View>
    </View>
  )
}
