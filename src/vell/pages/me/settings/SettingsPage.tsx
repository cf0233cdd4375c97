import type { ReactNode } from 'react'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'

type Props = { title: string; footer?: ReactNode; children: ReactNode }

/** The frame of the settings screens. */
export const SettingsPage = ({ title, footer, children }: Props) => (
  <Page>
    <Header title={title} />
    <ScrollArea style="flex-1">{children}</ScrollArea>
    {footer}
  </Page>
)

/** Heads the card below it. */
export const Caption = ({ children }: { children: string }) => (
  <Text role="heading" style="text-14 text-2 mh-24 mt-16 mb--4">
    {children}
  </Text>
)
