import { useReducer, useState } from 'react'
import type { Position } from '@/kit/map/projection'
import type { Phase } from '@/kit/ListStatus'
import type { AddressRecord } from '@/services/apis/types'
import { addRegion, convertGeo2Address, convertPoi2Address, getPOI, getRegeo } from '@/services/geocoding'
import type { RegeoRecord } from '@/services/geocoding'
import { createLatest, createPace } from './pace'
import { changePlaces } from './places'

type PoiAnswer = Awaited<ReturnType<typeof getPOI>>

const createSearches = () => ({
  address: createLatest(),
  around: createLatest(),
  keyword: createLatest(),
  aroundPace: createPace(),
  keywordPace: createPace(),
})

/** The chosen place, the places around the pin and the found ones. */
export function usePlaces(start: AddressRecord | undefined, onFound: (around: AddressRecord[]) => void) {
  const [places, change] = useReducer(changePlaces, { chosen: start, head: start, around: [] })
  const [results, setResults] = useState<AddressRecord[]>()
  const [namePhase, setNamePhase] = useState<Phase>('idle')
  const [aroundPhase, setAroundPhase] = useState<Phase>('loading')
  const [searchPhase, setSearchPhase] = useState<Phase>('loading')
  /** The found place whose province, city and district are being looked up. */
  const [incomplete, setIncomplete] = useState<AddressRecord>()
  const [searches] = useState(createSearches)

  const complete = async (place: AddressRecord) => {
    setIncomplete(place)
    // Its name and address hold, whatever else is known.
    const address = await addRegion(place).catch(() => place)
    setIncomplete((latest) => (latest === place ? undefined : latest))
    change({ type: 'complete', place, address })
  }

  return {
    places,
    /** What the search found; undefined until its first answer. */
    results,
    /** "idle" while the choice holds; otherwise the user has left it for a place whose name is being looked up. */
    namePhase,
    isPending: namePhase !== 'idle' || (incomplete !== undefined && incomplete === places.chosen),
    aroundPhase,
    searchPhase,

    leaveChoice() {
      searches.address.forget()
      setNamePhase('loading')
    },
    keepChoice() {
      searches.address.forget()
      setNamePhase('idle')
    },

    /** Chooses what lies at a position. */
    locate(position: Position) {
      // While the user has not left his choice, it holds even if its place can't be looked up.
      const fail = () => setNamePhase((phase) => (phase === 'idle' ? phase : 'failed'))
      const take = (answer: RegeoRecord) => {
        const address = convertGeo2Address(answer, position)
        if (!address.fullAddress) return fail()
        setNamePhase('idle')
        change({ type: 'move', address })
      }
      searches.address.ask(getRegeo(position), take, fail)
    },

    /** Takes the user's choice. A look-up that is still running must not replace it, so its answer is dropped. */
    choose(address: AddressRecord, type: 'tap' | 'move') {
      searches.address.forget()
      setNamePhase('idle')
      change({ type, address })
      if (type === 'move' && !address.provinceName) void complete(address)
    },

    findAround: (position: Position) =>
      searches.aroundPace(() => {
        const take = ({ pois }: PoiAnswer) => {
          const around = pois.map(convertPoi2Address)
          setAroundPhase('idle')
          change({ type: 'find', around })
          onFound(around)
        }
        setAroundPhase('loading')
        searches.around.ask(getPOI(position), take, () => setAroundPhase('failed'))
      }),

    search(position: Position, keywords: string) {
      if (!keywords) {
        searches.keyword.forget()
        return searches.keywordPace(() => setResults(undefined))
      }
      searches.keywordPace(() => {
        const take = ({ pois }: PoiAnswer) => {
          setSearchPhase('idle')
          setResults(pois.map(convertPoi2Address))
        }
        const fail = () => {
          setSearchPhase('failed')
          setResults(undefined)
        }
        setSearchPhase('loading')
        searches.keyword.ask(getPOI({ ...position, keywords }), take, fail)
      })
    },
  }
}
