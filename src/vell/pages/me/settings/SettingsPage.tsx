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
    <ScrollArea style="flex-1" contentContainerStyle="ph-12 pt-12 pb-24">
      {children}
    </ScrollArea>
    {footer}
  </Page>
)

export const Caption = ({ children }: { children: string }) => (
  <Text role="heading" style="text-14 text-2 ph-4 mb-8">
    {children}
  </Text>
)
