import { judgeFront, photosOfCard } from './rules'

const card = { name: '王强', idCardNum: '420106197508152319', idCardAddress: '武汉市武昌区中南路1号' }
const read = (front: object) => ({ ocrRecognizeResult: true, identityCardFrontInfo: front })
const own = { customerName: '王强', idCardNo: '420106197508152319' }
const refused = { refusal: expect.any(String) }

test.each([
  [
    'fills in the form',
    read(card),
    { customerName: '李丽' },
    false,
    { values: { ...own, idCardAddress: card.idCardAddress } },
  ],
  ['must name a person', read({ idCardNum: card.idCardNum }), {}, false, refused],
  ['must be legible', { ocrRecognizeResult: false }, own, true, refused],
  ['that fits a proved identity changes nothing', read(card), own, true, {}],
  [
    'fits a number that was typed with a small x',
    read({ ...card, idCardNum: '42010619750815231X' }),
    { ...own, idCardNo: '42010619750815231x' },
    true,
    {},
  ],
  [
    'of somebody else is refused once the identity is proved',
    read({ ...card, name: '李丽' }),
    own,
    true,
    refused,
  ],
])('a photo of the front %s', (_, reading, values, verified, judgement) => {
  expect(judgeFront(reading, values, verified)).toEqual(judgement)
})

test.each([
  ['the same card', own.idCardNo, ['old', 'new']],
  ['another card', '420106198001012316', ['new']],
])('of %s these photos are shown', (_, idCardNo, urls) => {
  const photo = (url: string) => ({ url })
  const before = { ...own, photos: { idCardFront: [photo('old')], idCardBack: [photo('back')] } }
  const photos = { idCardFront: [photo('old'), photo('new')], idCardBack: [] }
  expect(photosOfCard({ idCardNo, photos }, before)?.idCardFront?.map(({ url }) => url)).toEqual(urls)
})
