import type { ReactNode } from 'react'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { SlideToUnlock } from '@/components/business/screen/SlideToUnlock'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { RecordButton } from '@/kit/RecordButton'
import { RecordRow } from '@/kit/RecordRow'
import { placeActions } from './placeActions'

type Props<Name> = {
  title: string
  /** What the user may do, in the order in which it is offered. */
  actions: {
    name: Name
    title: string
    type: 'primary' | 'secondary' | 'tertiary' | 'slide'
    /** Acts on the repair, which has to be the newest. */
    waits?: boolean
  }[]
  run: (action: Name) => unknown
  children: ReactNode
}

/** A repair with its actions in header and footer. */
export function ActionPage<Name extends string>({ title, actions, run, children }: Props<Name>) {
  const { main, aside, bar } = placeActions(actions)
  const MainButton = main?.waits ? RecordButton : Button
  const AsideButton = aside?.waits ? RecordButton : Button
  return (
    <Page>
      <Header
        title={title}
        Right={
          aside ? (
            <AsideButton type="flat" hitSlop={12} onPress={() => run(aside.name)}>
              {aside.title}
            </AsideButton>
          ) : null
        }
      />
      {children}
      {main?.type === 'slide' ? (
        <Footer>
          <RecordRow size="xxl">
            <SlideToUnlock redo style="flex-1" onComplete={() => run(main.name)}>
              {main.title}
            </SlideToUnlock>
          </RecordRow>
        </Footer>
      ) : main ? (
        <Footer>
          <MainButton size="xxl" onPress={() => run(main.name)}>
            {main.title}
          </MainButton>
        </Footer>
      ) : bar.length ? (
        <FooterButtonBar
          buttonList={bar.map(({ name, title, type, waits }) => ({
            title,
            waits,
            type: type === 'secondary' ? type : 'tertiary',
            onPress: () => run(name),
          }))}
        />
      ) : null}
    </Page>
  )
}
