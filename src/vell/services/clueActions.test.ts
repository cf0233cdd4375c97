import type { ClueRecord } from './apis/types'
import { allowsClueAction } from './clueActions'
import type { ClueAction } from './clueActions'

const actions: ClueAction[] = ['transfer', 'dispatch', 'defeat', 'edit', 'convert', 'copy']

it.each<[ClueRecord['status'], ClueRecord['transferDisplayStatus'], ClueAction[]]>([
  ['WAIT_CONVERT', 'UN_TRANSFER', ['transfer', 'defeat', 'edit', 'convert']],
  ['WAIT_CONVERT', 'BD_TRANSFER_UNDERWAY', ['defeat']],
  ['WAIT_CONVERT', 'SM_TRANSFER_UNDERWAY', []],
  ['WAIT_CONVERT', 'INITIATOR_TRANSFER_RECEIVING', []],
  ['WAIT_CONVERT', 'INITIATOR_TRANSFERRED', []],
  ['WAIT_CONVERT', 'RECEIVER_TRANSFERRED', ['defeat', 'edit', 'convert']],
  ['EXPIRED', 'UN_TRANSFER', ['defeat', 'edit']],
  ['EXPIRED', 'RECEIVER_TRANSFER_RECEIVING', ['dispatch']],
  ['DEFEAT', 'UN_TRANSFER', ['copy']],
  ['DEFEAT', 'RECEIVER_TRANSFERRED', ['copy']],
  ['CONVERTED', 'UN_TRANSFER', []],
  [undefined, undefined, []],
])('a lead that is %s and %s allows %j', (status, transferDisplayStatus, allowed) => {
  expect(actions.filter((action) => allowsClueAction({ status, transferDisplayStatus }, action))).toEqual(
    allowed,
  )
})
