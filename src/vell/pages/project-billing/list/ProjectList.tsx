import { useRef, useState } from 'react'
import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { useInert } from '@/kit/shared/inert'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { ViewHandle } from '@/kit/View'
import { BILLING_STATISTICS_TYPE } from '@/services/constants'
import type { ScreenProps } from '@/services/routes'
import { ReceivableView } from './ReceivableView'

const tabs = [
  { ...BILLING_STATISTICS_TYPE.CUSTOMER, view: 'customers' },
  { ...BILLING_STATISTICS_TYPE.PROJECT, view: 'projects' },
] as const

/** A tab's content. It keeps its size while it is hidden, so that its list stays scrolled as it was. */
function Pane({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const pane = useRef<ViewHandle>(null)
  useInert(pane, !isShown)
  return (
    <View
      ref={pane}
      aria-hidden={!isShown}
      pointerEvents={isShown ? 'auto' : 'none'}
      style={css('absolute top-0 right-0 bottom-0 left-0', isShown ? 'z-1' : 'opacity-0 z-0')}
    >
      {children}
    </View>
  )
}

/** What excavators have cost, by customer and by project. */
export default function ProjectList(props: ScreenProps<'/project-billing/project-list'>) {
  const [shown, setShown] = useState<(typeof tabs)[number]['view']>('customers')
  return (
    <Page>
      <Header>
        <View role="tablist" aria-label="工程费用" style="row justify-center gap-24 pr-32">
          {tabs.map(({ view, label }) => (
            <Touchable
              key={view}
              role="tab"
              aria-selected={shown === view}
              hitSlop={8}
              style="items-center gap-2"
              onPress={() => setShown(view)}
            >
              <Text style={css('text-16', shown === view ? 'text-600' : 'text-2')}>{label}</Text>
              <View
                style={css('width-26 height-4 rounded-2', shown === view ? 'bg-primary' : 'bg-transparent')}
              />
            </Touchable>
          ))}
        </View>
      </Header>
      <View style="flex-1">
        {tabs.map(({ view }) => (
          <Pane key={view} isShown={shown === view}>
            <ReceivableView {...props} view={view} showProjects={() => setShown('projects')} />
          </Pane>
        ))}
      </View>
    </Page>
  )
}
