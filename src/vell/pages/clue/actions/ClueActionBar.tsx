import type { ComponentType } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import type { ClueRecord, HeldId } from '@/services/apis/types'
import { allowsClueAction } from '@/services/clueActions'
import type { ClueAction } from '@/services/clueActions'
import { push } from '@/services/context'
import { omega } from '@/services/omega'
import { ClueDefeatButton } from './ClueDefeatButton'
import { ClueDispatchButton } from './ClueDispatchButton'
import { ClueTransferButton } from './ClueTransferButton'

type ButtonProps = { id: HeldId; fromList: boolean }

const EditButton = ({ id }: ButtonProps) => (
  <Button size="md" type="tertiary" onPress={() => push('/clue/form', { id })}>
    编辑线索
  </Button>
)

function ConvertButton({ id, fromList }: ButtonProps) {
  const convert = () => {
    void push('/business/form', { id, fromClue: true })
    omega.onEvent(`rizad_crm_trace_${fromList ? 'list' : 'detail'}_switch_ck`)
  }
  return (
    <Button size="md" type="secondary" onPress={convert}>
      转为商机
    </Button>
  )
}

function CopyButton({ id }: ButtonProps) {
  const copy = () => {
    void push('/clue/form', { id, isCopy: true })
    omega.onEvent('rizad_crm_trace_list_again_ck')
  }
  return (
    <Button size="md" type="tertiary" onPress={copy}>
      再来一单
    </Button>
  )
}

/** In their order from the left. */
const buttons: { action: ClueAction; authority: string; Component: ComponentType<ButtonProps> }[] = [
  { action: 'transfer', authority: 'CLUE_TRANSFER', Component: ClueTransferButton },
  { action: 'dispatch', authority: 'CLUE_DISPATCH', Component: ClueDispatchButton },
  { action: 'defeat', authority: 'CLUE_DEFEAT', Component: ClueDefeatButton },
  { action: 'edit', authority: 'CLUE_EDIT', Component: EditButton },
  { action: 'convert', authority: 'CLUE_CONVERT', Component: ConvertButton },
  { action: 'copy', authority: 'CLUE_COPY', Component: CopyButton },
]

type Props = Pick<ClueRecord, 'id' | 'status' | 'transferDisplayStatus'> & {
  /** Stands in a card, else at the foot of the page. */
  fromList?: boolean
}

/** What the user may do with a lead as it stands. */
export function ClueActionBar({ id, fromList = false, ...clue }: Props) {
  const { checkAuthority } = useAuth()
  const shown = buttons.filter(
    ({ action, authority }) => checkAuthority(authority) && allowsClueAction(clue, action),
  )
  if (!shown.length) return null

  const row = shown.map(({ action, Component }) => <Component key={action} id={id} fromList={fromList} />)
  if (!fromList) return <Footer style="row wrap justify-end gap-8">{row}</Footer>
  return (
    <>
      <Separator />
      <View style="row wrap justify-end gap-8">{row}</View>
    </>
  )
}
