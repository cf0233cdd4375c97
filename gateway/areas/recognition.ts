import { Apis } from '@/services/apis'
import type { IdCardReading, LicenceReading } from '@/services/apis/types'
import { on } from '../endpoints'
import { lettersIn } from '../platform/storage'
import { enterprises } from '../records/customers'
import { today } from '../time'

// Photos of papers are read by the letters that lie open in their files, as in a drawn SVG.
const creditCode = /(?<!\w)[0-9A-HJ-NP-RT-UW-Y]{18}(?!\w)/
const idCardNumber = /(?<!\d)\d{17}[\dX](?!\w)/
const after = (letters: string, title: string) => new RegExp(`${title}[ ：:]*([^\\s<]+)`).exec(letters)?.[1]

on(Apis.customer.getEnteroriseBusinessLicenceInfo, (call): LicenceReading => {
  const code = creditCode.exec(lettersIn(call.need('url')))?.[0]
  const enterprise = call.list(enterprises).find((row) => row.creditCode === code)
  return code
    ? { ocrRecognizeResult: true, creditCode: code, enterpriseName: enterprise?.name }
    : { ocrRecognizeResult: false }
})

on(Apis.customer.getCustomerIndentityCardInfo, (call): IdCardReading => {
  const letters = lettersIn(call.need('url'))
  if (call.text('idCardSide') === 'BACK') {
    const ends = letters
      .match(/\d{4}\.\d\d\.\d\d/g)
      ?.at(-1)
      ?.replaceAll('.', '-')
    return {
      ocrRecognizeResult: Boolean(ends),
      identityCardBackInfo: { expired: Boolean(ends && ends < today()) },
    }
  }
  const idCardNum = idCardNumber.exec(letters)?.[0]
  return {
    ocrRecognizeResult: Boolean(idCardNum),
    identityCardFrontInfo: {
      idCardNum,
      name: after(letters, '姓名'),
      idCardAddress: after(letters, '住址'),
    },
  }
})
