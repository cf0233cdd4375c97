/*
 * Draws a stamp's rings, its stars and, if there are words, the tilted text, all in one colour. It
 * returns shapes without a root, so its caller must place them inside a drawing and scale them.
 */
import { G, Path } from '@/kit/svg'
import { pen } from './lineIcon'

/**
 * Two full circles, and four arcs of radius 23.5 that leave the middle open.
 */
const rings =
  'M35 2.2a32.8 32.8 0 1 0 0 65.6 32.8 32.8 0 1 0 0-65.6zm0 4.2a28.6 28.6 0 1 0 0 57.2 28.6 28.6 0 1 0 0-57.2zM11.73 31.73a23.5 23.5 0 0 1 3.79-9.87m25.96-9.45a23.5 23.5 0 0 1 9.24 5.13m7.55 20.73a23.5 23.5 0 0 1-3.79 9.87m-25.96 9.45a23.5 23.5 0 0 1-9.24-5.13'
/**
 * Six stars. Most begin with a relative `m`, counted from the start of the star before, so moving
 * or removing one shifts its followers.
 */
const stars =
  'm19.72 16.77.63 1.53 1.65.13-1.25 1.07.38 1.61-1.41-.86-1.41.86.38-1.61-1.25-1.07 1.65-.13zm30.56 31.66.63 1.53 1.65.13-1.25 1.07.38 1.61-1.41-.86-1.41.86.38-1.61L48 50.09l1.65-.13zM27.65 11.2l.95 2.29 2.47.2-1.88 1.61.58 2.41-2.12-1.29-2.12 1.29.58-2.41-1.88-1.61 2.47-.2zm14.7 40.4.95 2.29 2.47.2-1.88 1.61.58 2.41-2.12-1.29-2.12 1.29.58-2.41-1.88-1.61 2.47-.2zm-5.82-40.95.63 1.53 1.65.13-1.25 1.07.38 1.61-1.41-.86-1.41.86.38-1.61-1.25-1.07 1.65-.13zm-3.06 43.9.63 1.53 1.65.13-1.25 1.07.38 1.61-1.41-.86-1.41.86.38-1.61-1.25-1.07 1.65-.13z'

type StampProps = {
  color: string
  /** Outlines of the text, centred on 0 0. */
  words?: string
}

/** A round stamp on a canvas of 70, with room for a text that rises by 20 degrees. */
export function Stamp({ color, words }: StampProps) {
  // `stroke` must follow the pen, whose current colour would otherwise win.
  return (
    <>
      <Path d={rings} {...pen} stroke={color} />
      <Path d={stars} fill={color} />
      {words ? (
        <G transform="translate(35 35) rotate(-20)">
          <Path d={words} fill={color} />
        </G>
      ) : null}
    </>
  )
}
