/*
 * Checks which ways of signing standardOptions and excavatorOptions offer, and which of them can
 * be used. The fixtures stand for a person with a complete signer, a person lacking the identity
 * number and a company. Each table row reduces the returned options to short strings, so that
 * kind, order, action and disabled state are compared together.
 */
import type { ExcavatorOrder } from '@/services/apis/types'
import { excavatorOptions, standardOptions } from './signOptions'
import type { SignOption, StandardFacts } from './signOptions'

const signer = { contractSignerFlag: true, authorizerName: '王军', authorizerIdNumber: '420102197001011234' }
/**
 * The empty authorizer in front makes sure that the signer is found by contractSignerFlag and not
 * by position.
 */
const person = { orderCustomerInfoVo: { nature: 'PERSONAL' }, basic: { authorizers: [{}, signer] } }
const nameless = { ...person, basic: { authorizers: [{ ...signer, authorizerIdNumber: '' }] } }
const company = { orderCustomerInfoVo: { nature: 'ENTERPRISE' }, basic: { partyBSignerName: '李芳' } }

/**
 * A disabled option is written as its kind alone, since its action cannot be used: an online
 * option that is open reads 'online share', a blocked one just 'online'.
 */
const shown = (options: SignOption[]) =>
  options.map(({ kind, action, disabled }) => `${kind}${disabled ? '' : ` ${action}`}`)

const offline = ['standard uploadStandard', 'other uploadOther']

// A row names only the facts that differ from the defaults in the test body. With expWarn set, for
// instance, the company's online option is disabled and shrinks to 'online', while both paper
// options stay. A missing authorization blocks in the same way, and mayUploadPersonal has no
// effect on companies.
test.each<[string, Partial<StandardFacts>, string[]]>([
  ['a person', { order: person }, ['online share', ...offline]],
  ['a person whose number is missing', { order: nameless }, ['online editCustomer', ...offline]],
  ['a person, by staff who may not upload', { order: person, mayUploadPersonal: false }, ['online share']],
  ['an authorised company', { order: company, authorization: {} }, ['online share', ...offline]],
  [
    'a company whose authorisation ran out',
    { order: company, authorization: { expWarn: true } },
    ['online', ...offline],
  ],
  [
    'a company that nobody could ask about, by staff who may not upload for persons',
    { order: company, mayUploadPersonal: false },
    ['online', ...offline],
  ],
  [
    'a person in place of a company',
    { order: company, stageSigning: { allowed: true } },
    ['online', 'staged applyStaged', ...offline],
  ],
  [
    'nobody in its place',
    { order: company, stageSigning: { toast: '已代签' } },
    ['online', 'staged', ...offline],
  ],
  ['an order without anything', { order: {} }, ['online', ...offline]],
])('a store offers %s what can be done', (_, facts, expected) => {
  expect(shown(standardOptions({ order: {}, mayUploadPersonal: true, ...facts }))).toEqual(expected)
})

// The reminder replaces only tip and tone, so the action chosen earlier has to survive. disabled
// is left undefined here rather than false, which is why the check is for a falsy value.
test('the warning that signatures run out wins over every other tip, and forbids nothing', () => {
  const reminder = { toastFlag: true, toastContent: '电子签名仅剩 3 份' }
  const [online] = standardOptions({ order: person, reminder, mayUploadPersonal: true })
  expect(online).toMatchObject({ tip: reminder.toastContent, tone: 'danger', action: 'share' })
  expect(online?.disabled).toBeFalsy()
})

// The company needs nothing but its nature here, because excavatorOptions disables online signing
// for it without looking at any authorization.
test.each<[ExcavatorOrder, string[]]>([
  [person, ['online share', ...offline]],
  [nameless, ['online editCustomer', ...offline]],
  [{ orderCustomerInfoVo: company.orderCustomerInfoVo }, ['online', ...offline]],
])('an excavator merchant lets companies sign on paper only', (order, expected) => {
  expect(shown(excavatorOptions(order))).toEqual(expected)
})
