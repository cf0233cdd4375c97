import type { ReactNode } from 'react'
import { Keyboard, Pressable } from 'react-native'
import { css } from '@/kit/css'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { LoginHeader } from './LoginHeader'

type Props = { title: string; subTitle: string; bar?: ReactNode; children: ReactNode }

/** What both steps share. A tap beside the inputs puts the keyboard away. */
export const LoginPage = ({ title, subTitle, bar, children }: Props) => (
  <Page style="bg-white">
    <ScrollArea keyboardShouldPersistTaps="handled" contentContainerStyle="grow-1">
      <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={css('flex-1 pb-32')}>
        <LoginHeader title={title} subTitle={subTitle} />
        {children}
      </Pressable>
    </ScrollArea>
    {bar}
  </Page>
)
