import { useRef, useState } from 'react'
import type { RefObject } from 'react'
import type { IdentityCard } from '@/components/business/customer/FormIDCard'
import type { FormHandle } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import type { FileRecord } from '@/services/apis/types'
import { showFailure } from '@/services/overlays'
import { underLoading } from '@/services/underLoading'
import { judgeFront } from './rules'

type Side = 'idCardFront' | 'idCardBack'

const sides = { idCardFront: 'FRONT', idCardBack: 'BACK' }

const photoOf = ({ photos }: IdentityCard, side: Side) => photos?.[side]?.[0]

const read = (side: Side, { url }: FileRecord) =>
  underLoading(() => Apis.customer.getCustomerIndentityCardInfo({ idCardSide: sides[side], url }))

type Options = { form: RefObject<FormHandle<IdentityCard> | null>; initial: IdentityCard; verified: boolean }

/** Has the photos of the card read: the front as soon as it is there, the back when the user has done. */
export function useCardReader({ form, initial, verified }: Options) {
  const [isFilledIn, setIsFilledIn] = useState(false)
  const seenFront = useRef(photoOf(initial, 'idCardFront')?.url)
  const reading = useRef<Promise<void>>(undefined)

  const remove = (side: Side) => {
    const { photos } = form.current?.getValues() ?? {}
    form.current?.setValues({ photos: { ...photos, [side]: [] } })
    if (side === 'idCardFront') seenFront.current = undefined
  }

  async function fillIn(photo: FileRecord) {
    const reply = await read('idCardFront', photo)
    const { current } = form
    if (!current || seenFront.current !== photo.url) return
    const judgement = judgeFront(reply, current.getValues(), verified)
    if ('refusal' in judgement) throw new Error(judgement.refusal)
    if (!judgement.values) return
    current.setValues(judgement.values)
    setIsFilledIn(true)
    // Shows errors at the fields that were misread.
    setTimeout(() => void current.validate(['customerName', 'idCardNo']).catch(() => undefined))
  }

  const takeFront = (photo: FileRecord) =>
    fillIn(photo).catch((error: unknown) => {
      if (seenFront.current !== photo.url) return
      remove('idCardFront')
      showFailure(error)
    })

  return {
    isFilledIn,
    /** The photos have changed. */
    follow(values: IdentityCard) {
      setIsFilledIn(false)
      const front = photoOf(values, 'idCardFront')
      if (front?.url === seenFront.current) return
      seenFront.current = front?.url
      if (front) reading.current = takeFront(front)
    },
    /** Waits for a front that is being read, so that nothing unread is handed on; false when it is refused then. */
    async whenRead() {
      const front = seenFront.current
      await reading.current
      return front === seenFront.current
    },
    /** Whether the card has run out; rejects when a new photo of its back is unreadable. */
    async isExpired(values: IdentityCard) {
      const back = photoOf(values, 'idCardBack')
      if (!back || back.url === photoOf(initial, 'idCardBack')?.url) return false
      const reply = await read('idCardBack', back)
      if (reply?.ocrRecognizeResult) return Boolean(reply.identityCardBackInfo?.expired)
      remove('idCardBack')
      throw new Error('未识别到身份证信息，请上传清晰照片')
    },
  }
}
