import { useState } from 'react'
import type { ComponentType, ReactNode } from 'react'
import { Header } from '../Header'
import { Page } from '../Page'
import { ScrollArea } from '../ScrollArea'
import { Choices } from './Choices'

type Props = { title: string; families: Record<string, ComponentType>; children?: ReactNode }

/** A page of examples, one family at a time; a family fills the page and scrolls itself. */
export function Families({ title, families, children }: Props) {
  const names = Object.keys(families)
  const [name = '', setName] = useState(names[0])
  const Family = families[name]
  return (
    <Page>
      <Header title={title} />
      <ScrollArea horizontal style="bg-white" contentContainerStyle="gap-8 ph-12 pt-4 pb-12">
        <Choices size="sm" options={names} value={name} onChange={setName} />
      </ScrollArea>
      {Family ? <Family /> : null}
      {children}
    </Page>
  )
}
