import { choosable } from './choice'
import type { AuthorizerKind } from './choice'
import { isIdentityNumber } from './personFields'

const signer = { id: 1, signatoryFlag: true, checkFlag: true }
const other = { id: 2, checkFlag: true }
const third = { id: 3, checkFlag: true }
const unverifiedSigner = { id: 4, signatoryFlag: true, checkFlag: false }

const marks = (kind: AuthorizerKind, given: Partial<Parameters<typeof choosable>[0]>) =>
  choosable({ kind, held: [], turned: [], ...given })
    .map(({ person, isChosen, isLocked }) => `${person.id}${isChosen ? '+' : ''}${isLocked ? '!' : ''}`)
    .join(' ')

test.each<[AuthorizerKind, Parameters<typeof marks>[1], string]>([
  ['standard', { history: [other, signer, null] }, '2 1+!'],
  ['standard', { history: [other, signer], held: [{ id: '2' }, third, third] }, '2+ 1+! 3+'],
  ['standard', { history: [other, third], held: [other], turned: [other, third] }, '2 3+'],
  ['standard', { history: [unverifiedSigner] }, '4+!'],
  ['standard', { history: undefined, held: [other] }, '2+'],
  ['excavator', { history: [unverifiedSigner, signer] }, '4! 1+!'],
  ['excavator', { history: [other, third], held: [other] }, '2+! 3'],
])('%s: who is chosen (+) and stays so (!) of %j', (kind, given, expected) => {
  expect(marks(kind, given)).toBe(expected)
})

test.each([
  ['420102197001011234', true],
  ['42010219700101123x', true],
  ['420102700101123', true],
  ['42010219700101123', false],
  ['420102197013011234', false],
  ['020102197001011234', false],
  [' 420102197001011234', false],
  [undefined, false],
])('%s as an identity number: %s', (text, expected) => {
  expect(isIdentityNumber(text)).toBe(expected)
})
