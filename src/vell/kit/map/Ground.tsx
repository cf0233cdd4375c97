import { Image } from 'expo-image'
import { View as BaseView } from 'react-native'
import { css } from '../css'
import { worldSide } from './projection'
import type { Camera, Size } from './projection'

type Props = { base: Camera; size: Size }

/** Lines and tiles reach half a map beyond each edge, so that they are there when the map is moved. */
const reach = ({ width, height }: Size) => ({ x: width, y: height })

const range = (from: number, to: number) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => from + index)

/** The tiles of the nearest whole level: their side, and the one in which the camera's centre lies. */
function tilesOf({ x, y, zoom }: Camera, deepest = 18) {
  const level = Math.max(0, Math.min(deepest, Math.round(zoom)))
  const count = 2 ** level
  return { level, count, side: worldSide(zoom) / count, x: x * count, y: y * count }
}

/** What shows where there are no tiles: a calm sheet with lines that keep their places on earth. */
export function Grid({ base, size }: Props) {
  const { side, x, y } = tilesOf(base, 20)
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

/** Pictures from an address like "https://tiles.example/{z}/{x}/{y}.png". */
export function Tiles({ base, size, template }: Props & { template: string }) {
  const { level, count, side, x, y } = tilesOf(base)
  const { x: wide, y: high } = reach(size)
  const rows = range(
    Math.max(0, Math.floor(y - high / side)),
    Math.min(count - 1, Math.floor(y + high / side)),
  )
  const columns = range(Math.floor(x - wide / side), Math.floor(x + wide / side))
  return rows.flatMap((row) =>
    columns.map((column) => {
      const address = template
        .replace('{z}', String(level))
        .replace('{x}', String(((column % count) + count) % count))
        .replace('{y}', String(row))
      return (
        <Image
          key={`${level}/${column}/${row}`}
          source={address}
          alt=""
          transition={150}
          // Else a phone loads the picture anew whenever its size changes.
          contentFit="fill"
          style={{
            position: 'absolute',
            left: size.width / 2 + (column - x) * side,
            top: size.height / 2 + (row - y) * side,
            // Half a point more, else a line shows between two tiles.
            width: side + 0.5,
            height: side + 0.5,
          }}
        />
      )
    }),
  )
}
