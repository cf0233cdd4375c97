import { useState } from 'react'
import type { ComponentType } from 'react'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Filters } from './Filters'

/** One line for each family; a family fills the page and scrolls itself. */
const families: Record<string, ComponentType> = {
  筛选: Filters,
}

/** The shared business parts, working on the server's records, for the eyes of developers. */
export default function BusinessShowcase() {
  const [name, setName] = useState(Object.keys(families)[0] ?? '')
  const Family = families[name] ?? Filters
  return (
    <Page>
      <Header title="业务组件" />
      <ScrollArea horizontal contentContainerStyle="gap-8 pa-12">
        {Object.keys(families).map((family) => (
          <Button
            key={family}
            size="sm"
            type={family === name ? 'primary' : 'tertiary'}
            onPress={() => setName(family)}
          >
            {family}
          </Button>
        ))}
      </ScrollArea>
      <Family />
    </Page>
  )
}
