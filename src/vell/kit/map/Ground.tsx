import { Image } from 'expo-image'
import { useState } from 'react'
import { View as BaseView } from 'react-native'
import { css } from '../css'
import { worldSide } from './projection'
import type { Camera, Size } from './projection'

type Props = { base: Camera; size: Size }

/** Lines and tiles reach half a map beyond each edge, so that they are there when the map is moved. */
const reach = ({ width, height }: Size) => ({ x: width, y: height })

const range = (from: number, to: number) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => from + index)

/** The nearest whole level that there are tiles for. */
const levelOf = ({ zoom }: Camera, deepest: number) => Math.max(0, Math.min(deepest, Math.round(zoom)))

/** A level's tiles: how many there are in a row, their side, and the one in which the camera's centre lies. */
function tilesOf({ x, y, zoom }: Camera, level: number) {
  const count = 2 ** level
  return { count, side: worldSide(zoom) / count, x: x * count, y: y * count }
}

/** What shows where there are no tiles: a calm sheet with lines that keep their places on earth. */
export function Grid({ base, size }: Props) {
  const { side, x, y } = tilesOf(base, levelOf(base, 20))
  const { x: wide, y: high } = reach(size)
  const step = side / 4
  const lines = (centre: number, way: number) => {
    const middle = centre * 4
    return range(Math.ceil(middle - way / step), Math.floor(middle + way / step)).map((index) => ({
      index,
      at: (index - middle) * step,
      look: index % 4 === 0 ? ('bg-white' as const) : ('bg-line-1' as const),
      thickness: index % 4 === 0 ? 5 : 1,
    }))
  }
  const box = { left: size.width / 2 - wide, top: size.height / 2 - high, width: 2 * wide, height: 2 * high }
  return (
    <BaseView style={css('absolute overflow-hidden bg-fill-1', box)}>
      {lines(x, wide).map(({ index, at, look, thickness }) => (
        <BaseView
          key={`x${index}`}
          style={css('absolute top-0 bottom-0', look, { left: wide + at - thickness / 2, width: thickness })}
        />
      ))}
      {lines(y, high).map(({ index, at, look, thickness }) => (
        <BaseView
          key={`y${index}`}
          style={css('absolute left-0 right-0', look, { top: high + at - thickness / 2, height: thickness })}
        />
      ))}
    </BaseView>
  )
}

/** A tile's side as it is laid out, in points. */
const drawn = 256

type TileProps = { address: string; base: Camera; isOlder: boolean; left: number; top: number; side: number }

/**
 * On iPhones expo-image loads a picture anew whenever its layout changes, even by a fraction of a pixel: so its layout
 * stays, and the box around it is moved and scaled. A picture that could not be loaded is tried again when the map has
 * moved.
 */
function Tile({ address, base, isOlder, left, top, side }: TileProps) {
  const [isThere, setIsThere] = useState(false)
  const [failedAt, setFailedAt] = useState<Camera>()
  if (failedAt === base || (isOlder && !isThere)) return null
  const shift = (side - drawn) / 2
  return (
    <BaseView
      style={{
        position: 'absolute',
        width: drawn,
        height: drawn,
        transform: [
          { translateX: left + shift },
          { translateY: top + shift },
          // Half a point more, else a line shows between two tiles.
          { scale: (side + 0.5) / drawn },
        ],
      }}
    >
      <Image
        source={address}
        accessibilityLabel="" // browsers read a picture without a text by its address
        transition={150}
        style={css('width-100% height-100%')}
        onLoad={() => setIsThere(true)}
        onError={() => setFailedAt(base)}
      />
    </BaseView>
  )
}

type Area = { base: Camera; level: number; rows: number[]; columns: number[] }

function areaOf(base: Camera, size: Size): Area {
  const level = levelOf(base, 18)
  const { count, side, x, y } = tilesOf(base, level)
  const { x: wide, y: high } = reach(size)
  return {
    base,
    level,
    rows: range(Math.max(0, Math.floor(y - high / side)), Math.min(count - 1, Math.floor(y + high / side))),
    columns: range(Math.floor(x - wide / side), Math.floor(x + wide / side)),
  }
}

type TilesProps = Props & {
  /** Like "https://tiles.example/{z}/{x}/{y}.png". */
  template: string
  /** The pictures are transparent: older ones beneath would show through. */
  areClear?: boolean
}

/** The map's pictures. Those of the last level stay beneath: on a weak line the new ones take their time. */
export function Tiles({ base, size, template, areClear }: TilesProps) {
  const area = areaOf(base, size)
  const [{ latest, older }, keep] = useState<{ latest: Area; older?: Area }>({ latest: area })
  if (latest.base !== base) {
    const steps = Math.abs(latest.level - area.level)
    keep({ latest: area, older: steps === 0 ? older : steps === 1 ? latest : undefined })
  }
  return [areClear ? undefined : older, area].flatMap((shown) => {
    if (!shown) return []
    const { level, rows, columns } = shown
    const { count, side, x, y } = tilesOf(base, level)
    return rows.flatMap((row) =>
      columns.map((column) => (
        <Tile
          key={`${level}/${column}/${row}`}
          address={template
            .replace('{z}', String(level))
            .replace('{x}', String(((column % count) + count) % count))
            .replace('{y}', String(row))}
          base={base}
          isOlder={shown === older}
          left={size.width / 2 + (column - x) * side}
          top={size.height / 2 + (row - y) * side}
          side={side}
        />
      )),
    )
  })
}
