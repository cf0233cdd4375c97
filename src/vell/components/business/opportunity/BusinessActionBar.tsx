import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import { useAuth } from '../session/useAuth'
import { actionsFor } from './businessActions'
import type { ActionRecord } from './businessActions'
import type { BusinessKind } from './businessKinds'

type Props = ActionRecord & {
  kind?: BusinessKind
  /** The buttons stand in a list's card; otherwise they are the footer of the detail. */
  fromList?: boolean
}

/** The next steps that an opportunity's state and the user's authorities allow. */
export function BusinessActionBar({ kind = 'standard', fromList = false, ...record }: Props) {
  const { checkAuthority } = useAuth()
  const actions = actionsFor(kind, record).filter(({ authority }) => !authority || checkAuthority(authority))
  if (!actions.length) return null

  const buttons = actions.map(({ text, type, press }) => (
    <Button key={text} size="md" type={type} onPress={() => press(record, fromList)}>
      {text}
    </Button>
  ))
  if (!fromList) return <Footer style="row justify-end">{buttons}</Footer>
  return (
    <>
      <Separator />
      <View style="row wrap justify-end gap-8">{buttons}</View>
    </>
  )
}
