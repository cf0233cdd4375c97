import type { IdentityCard } from '@/components/business/customer/FormIDCard'
import type { FileRecord, IdCardReading } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** The last letter of a card's number is typed as "x", too. */
const isSameNumber = (one?: string | null, other?: string | null) =>
  one?.toUpperCase() === other?.toUpperCase()

type Judgement = { refusal: string } | { values?: IdentityCard }

/** What a photo of the card's front does to the form: it fills it in, fits what is there, or is refused. */
export function judgeFront(
  reading: IdCardReading | null,
  { customerName, idCardNo }: IdentityCard,
  verified: boolean,
): Judgement {
  const { name, idCardNum, idCardAddress } = reading?.identityCardFrontInfo ?? {}
  if (!reading?.ocrRecognizeResult || !name || !idCardNum) {
    return { refusal: '未识别到身份证信息，请上传清晰照片' }
  }
  if (!verified) return { values: { customerName: name, idCardNo: idCardNum, idCardAddress } }
  return name === customerName && isSameNumber(idCardNum, idCardNo)
    ? {}
    : { refusal: ' 身份证照片信息，与客户信息不符，请更换照片' }
}

/** The photos of the card with this number: those that came with another number show another card. */
export function photosOfCard({ idCardNo, photos }: IdentityCard, before: IdentityCard) {
  if (!before.idCardNo || isSameNumber(before.idCardNo, idCardNo)) return photos
  const old = [before.photos?.idCardFront, before.photos?.idCardBack].flatMap((files) => listOf(files))
  const added = (files: FileRecord[] | null | undefined) =>
    listOf(files).filter(({ url }) => !old.some((file) => file.url === url))
  return { idCardFront: added(photos?.idCardFront), idCardBack: added(photos?.idCardBack) }
}

/** Which side still lacks its photo: a card has both or none. */
export function missingSide({ photos }: IdentityCard) {
  const hasFront = Boolean(photos?.idCardFront?.length)
  const hasBack = Boolean(photos?.idCardBack?.length)
  if (hasFront === hasBack) return undefined
  return hasFront ? '请上传身份证国徽面照片' : '请上传身份证人像面照片'
}
