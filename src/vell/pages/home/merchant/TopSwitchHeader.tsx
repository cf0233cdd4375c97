import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { View } from '@/kit/View'
import { HomeBackdrop } from '../HomeBackdrop'
import { MessageIcon } from './MessageIcon'

type Props = {
  sides: { title: string }[]
  currentIndex: number
  setCurrentIndex: (index: number) => void
}

/** Heads the home of either side of a merchant's app and leads to the other one. */
export function TopSwitchHeader({ sides, currentIndex, setCurrentIndex }: Props) {
  const canSwitch = sides.length > 1
  return (
    <>
      <HomeBackdrop />
      <Header dark style="bg-transparent" Left={<View style="width-44 ml-12" />} Right={<MessageIcon />}>
        <View role={canSwitch ? 'tablist' : undefined} style="row justify-center gap-24">
          {sides.map(({ title }, index) => {
            const isCurrent = index === currentIndex
            return (
              <View key={title} style="height-44 justify-center">
                <Button
                  type="flat"
                  role={canSwitch ? 'tab' : undefined}
                  aria-selected={isCurrent}
                  throttleTime={500}
                  allowFontScaling={false}
                  onPress={canSwitch ? () => setCurrentIndex(index) : undefined}
                  style="height-44"
                  textStyle={css('text-white', isCurrent ? 'text-18 text-500' : 'text-15 opacity-0.8')}
                >
                  {title}
                </Button>
                {canSwitch && isCurrent ? (
                  <View style="absolute bottom-4 self-center width-20 height-3 rounded-2 bg-white" />
                ) : null}
              </View>
            )
          })}
        </View>
      </Header>
    </>
  )
}
