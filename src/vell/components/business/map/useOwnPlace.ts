import { useEffect, useEffectEvent, useState } from 'react'
import type { Position } from '@/kit/map/projection'
import { distance } from '@/services/geo'
import { geolocation } from '@/services/geolocation'

const pause = 5000

/** Where the phone is, while `isOn`. Looks no further once the phone gives no position. */
export function useOwnPlace(isOn: boolean, onMove?: (position: Position) => void) {
  const [place, setPlace] = useState<Position>()

  const take = useEffectEvent((next: Position) => {
    if (place && distance(place, next) < 0.001) return
    setPlace(next)
    onMove?.(next)
  })
  useEffect(() => {
    if (!isOn) return
    let timer: ReturnType<typeof setTimeout> | undefined
    let isOver = false
    const look = async () => {
      try {
        const { latitude, longitude } = await geolocation.current()
        if (isOver) return
        take({ latitude, longitude })
        timer = setTimeout(look, pause)
      } catch {
        // The map then does not show the phone's place.
      }
    }
    void look()
    return () => {
      isOver = true
      clearTimeout(timer)
    }
  }, [isOn])

  return isOn ? place : undefined
}
