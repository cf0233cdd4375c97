import { useState } from 'react'
import { BottomPopup } from '@/components/business/screen/BottomPopup'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { IconChevronDown } from '@/kit/icons/IconChevronDown'
import { IconChevronUp } from '@/kit/icons/IconChevronUp'
import { RemoveButton } from '@/kit/RemoveButton'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ReceivableRecord } from '@/services/apis/types'
import { NameLines } from '../parts/NameLines'
import { keyOf, without } from './chosen'

const Count = ({ count, style }: { count: number; style: string }) => (
  <Text style={style} highlightedTexts={[String(count)]} highlightedStyle="text-600">
    {`已选${count}个工程`}
  </Text>
)

type BarProps = { count: number; isOpen: boolean; onToggle: () => void; onLink: () => void }

const Bar = ({ count, isOpen, onToggle, onLink }: BarProps) => (
  <Footer style="row items-center justify-between">
    {count ? (
      <Button
        type="flat"
        hitSlop={12}
        textStyle="text-1"
        aria-expanded={isOpen}
        IconRight={isOpen ? IconChevronDown : IconChevronUp}
        onPress={onToggle}
      >
        <Count count={count} style="text-14" />
      </Button>
    ) : (
      <Count count={count} style="text-14" />
    )}
    <Button onPress={onLink}>去关联资金</Button>
  </Footer>
)

type Props = {
  chosen: ReceivableRecord[]
  onChange: (chosen: ReceivableRecord[]) => void
  onLink: () => void
}

/** How many projects were chosen for a fund; they unfold in a sheet, where they can be taken out again. */
export function ChosenProjects({ chosen, onChange, onLink }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  const isShown = isOpen && chosen.length > 0
  const bar = (
    <Bar
      count={chosen.length}
      isOpen={isShown}
      onToggle={() => setIsOpen(!isShown)}
      onLink={() => {
        setIsOpen(false)
        onLink()
      }}
    />
  )
  return (
    <>
      {bar}
      <BottomPopup
        visible={isShown}
        life="route"
        title={<Count count={chosen.length} style="text-17 text-500" />}
        onClose={() => setIsOpen(false)}
        onHide={() => setIsOpen(false)}
      >
        <ScrollArea style="max-height-400" contentContainerStyle="ph-16">
          {chosen.map((record, index) => (
            <View key={keyOf(record)}>
              {index ? <Separator /> : null}
              <View style="row items-center pv-12">
                <View style="flex-1 gap-4">
                  <Text style="text-16 text-500">{record.projectName || '-'}</Text>
                  <NameLines
                    names={[
                      ['承租方', record.lessee],
                      ['出租方', record.lessor],
                    ]}
                  />
                </View>
                <RemoveButton
                  label={`删除${record.projectName ?? ''}`}
                  onPress={() => onChange(without(chosen, record))}
                />
              </View>
            </View>
          ))}
        </ScrollArea>
        {bar}
      </BottomPopup>
    </>
  )
}
