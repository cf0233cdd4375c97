import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { ScrollArea } from '@/kit/ScrollArea'
import type { TodoCounts, TodoTab } from '@/services/apis/types'

type Props = {
  tabs: TodoTab[]
  counts: TodoCounts
  value?: string | null
  onChange: (code: string) => void
}

/** What is to be done, each with the number of notices that wait for it. */
export const TodoTabs = ({ tabs, counts, value, onChange }: Props) => (
  <ScrollArea
    horizontal
    role="tablist"
    style={{ flexGrow: 0, flexShrink: 0 }}
    contentContainerStyle="gap-8 ph-12 pt-12 pb-4"
  >
    {tabs.map(({ code, desc }) => {
      const isChosen = code === value
      const count = counts[code ?? '']
      return (
        <Button
          key={code}
          role="tab"
          aria-selected={isChosen}
          size="md"
          type={isChosen ? 'primary' : 'tertiary'}
          throttleTime={0}
          style={css('rounded-16', !isChosen && 'border-0.5 border-line-2')}
          onPress={() => onChange(code ?? '')}
        >
          {count ? `${desc ?? ''} ${count}` : (desc ?? '')}
        </Button>
      )
    })}
  </ScrollArea>
)
