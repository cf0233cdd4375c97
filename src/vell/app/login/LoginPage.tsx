import type { ReactNode } from 'react'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { LoginHeader } from './LoginHeader'

type Props = { title: string; subTitle: string; bar?: ReactNode; children: ReactNode }

/** What both steps share. */
export const LoginPage = ({ title, subTitle, bar, children }: Props) => (
  <Page style="bg-white">
    <ScrollArea keyboardShouldPersistTaps="handled" contentContainerStyle="grow-1 pb-32">
      <LoginHeader title={title} subTitle={subTitle} />
      {children}
    </ScrollArea>
    {bar}
  </Page>
)
