import type { ReactNode } from 'react'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { SlideToUnlock } from '@/components/business/screen/SlideToUnlock'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { RecordButton } from '@/kit/RecordButton'
import { placeActions } from './placeActions'

type Props<Name> = {
  title: string
  /** What the user may do, in the order in which it is offered. */
  actions: { name: Name; title: string; type: 'primary' | 'secondary' | 'tertiary' | 'slide' }[]
  run: (action: Name) => unknown
  children: ReactNode
}

/** A repair with its actions in header and footer. */
export function ActionPage<Name extends string>({ title, actions, run, children }: Props<Name>) {
  const { main, aside, bar } = placeActions(actions)
  return (
    <Page>
      <Header
        title={title}
        Right={
          aside ? (
            <RecordButton type="flat" hitSlop={12} onPress={() => run(aside.name)}>
              {aside.title}
            </RecordButton>
          ) : null
        }
      />
      {children}
      {main?.type === 'slide' ? (
        <Footer>
          <SlideToUnlock redo onComplete={() => run(main.name)}>
            {main.title}
          </SlideToUnlock>
        </Footer>
      ) : main ? (
        <Footer>
          <Button size="xxl" onPress={() => run(main.name)}>
            {main.title}
          </Button>
        </Footer>
      ) : bar.length ? (
        <FooterButtonBar
          buttonList={bar.map(({ name, title, type }) => ({
            title,
            type: type === 'secondary' ? type : 'tertiary',
            onPress: () => run(name),
          }))}
        />
      ) : null}
    </Page>
  )
}
