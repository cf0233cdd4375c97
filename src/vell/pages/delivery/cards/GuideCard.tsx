import type { ReactNode } from 'react'
import { stopTime, titleOfPlace } from '@/components/business/dispatch/stopTexts'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconCamera } from '@/kit/icons/IconCamera'
import { IconInfoCircle } from '@/kit/icons/IconInfoCircle'
import { IconNavigationCircleFilled } from '@/kit/icons/IconNavigationCircleFilled'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { AddressRecord, FileRecord, TransportWorkOrder } from '@/services/apis/types'
import { ARRIVE_LOAD_PRE_LOADED } from '@/services/constants'
import { devices } from '@/services/devices'
import type { IconComponent } from '@/services/overlays'
import type { ScreenNavigation } from '@/services/routes'
import { loadedOf } from '../stages'
import { travelTime } from '../travelTime'
import { useLoadingPhoto } from '../useLoadingPhoto'
import { useLoadingScan } from '../useLoadingScan'

type Props = {
  navigation: ScreenNavigation
  detail: TransportWorkOrder
  /** The stage as the driver sees it, see `displayStageOf`. */
  stage: string
  isExit: boolean
  setDetail: (detail: TransportWorkOrder) => void
  setPhotoUrls: (change: (held: FileRecord[]) => FileRecord[]) => void
}

type Guide = { title: ReactNode; hint: ReactNode; control?: ReactNode }

const Strong = ({ children }: { children: ReactNode }) => <Text style="text-warning">{children}</Text>

const Hint = ({ children }: { children: ReactNode }) => <Text style="text-14 text-2">{children}</Text>

const RoundControl = ({
  Icon,
  text,
  onPress,
}: {
  Icon: IconComponent
  text: string
  onPress: () => void
}) => (
  <Touchable role="button" aria-label={text} hitSlop={12} style="items-center gap-4" onPress={onPress}>
    <Icon width={36} height={36} style={css('text-primary')} />
    <Text style="text-12 text-primary">{text}</Text>
  </Touchable>
)

function navigateTo(place?: AddressRecord | null) {
  const { lat, lng, address } = place ?? {}
  devices.geo({ lat, lng, address, addressTitle: titleOfPlace(place) })
}

const mapControl = (place?: AddressRecord | null) => (
  <RoundControl Icon={IconNavigationCircleFilled} text="打开导航" onPress={() => navigateTo(place)} />
)

/** What the driver has to do now. */
export function GuideCard({ navigation, detail, stage, isExit, setDetail, setPhotoUrls }: Props) {
  const { loadingInfo, unloadingInfo, distanceStr, duration, noticeType } = detail
  const scan = useLoadingScan({ detail, isExit, setDetail })
  const takePhoto = useLoadingPhoto(noticeType, setPhotoUrls)

  const guides: Record<string, () => Guide> = {
    PENDING: () => ({
      title: (
        <>
          前往 <Strong>{titleOfPlace(loadingInfo?.loadingAddress)}</Strong> 装车
        </>
      ),
      hint: (
        <Hint>
          请于<Strong>{stopTime(loadingInfo?.loadingTime)}</Strong>前到达装车地
        </Hint>
      ),
      control: mapControl(loadingInfo?.loadingAddress),
    }),
    ARRIVE_LOAD_CLOCKED: () => {
      const { loaded, total } = loadedOf(detail)
      return {
        title: (
          <>
            在发货地<Strong>{`装车中 (${loaded}/${total})`}</Strong>
          </>
        ),
        hint: <Hint>输入自编号或扫设备码装车</Hint>,
        control: (
          <Button size="xl" onPress={scan}>
            装车
          </Button>
        ),
      }
    },
    [ARRIVE_LOAD_PRE_LOADED]: () => ({
      title: (
        <>
          装车完毕<Strong>请拍照</Strong>
        </>
      ),
      hint: (
        <Button
          type="flat"
          hitSlop={10}
          style="self-start"
          textStyle="text-12 text-2"
          IconRight={IconInfoCircle}
          onPress={() => navigation.push('/delivery/photo-example', { noticeType })}
        >
          为确保双方利益，请拍照装车情况
        </Button>
      ),
      control: <RoundControl Icon={IconCamera} text="拍照" onPress={takePhoto} />,
    }),
    ARRIVE_LOAD_LOADED: () => ({
      title: (
        <>
          前往 <Strong>{titleOfPlace(unloadingInfo?.unloadingAddress)}</Strong> 卸货
        </>
      ),
      hint: (
        <Hint>
          全程<Strong>{distanceStr || '-'}</Strong>，大约
          {travelTime(duration).map((text, index) =>
            index % 2 ? text : <Strong key={index}>{text}</Strong>,
          )}
        </Hint>
      ),
      control: mapControl(unloadingInfo?.unloadingAddress),
    }),
    ARRIVE_UNLOAD_CLOCKED: () => ({
      title: (
        <>
          已到达<Strong>卸货地</Strong>
        </>
      ),
      hint: <Hint>请及时卸车，等待验机签收</Hint>,
    }),
  }
  const isInspecting = stage === 'ARRIVE_LOAD_CLOCKED' && isExit && detail.driverDelivery
  const guide = isInspecting || !Object.hasOwn(guides, stage) ? undefined : guides[stage]?.()
  if (!guide) return null
  return (
    <Card style="row items-center gap-12">
      <View style="flex-1 gap-4">
        <Text style="text-18 text-600">{guide.title}</Text>
        {guide.hint}
      </View>
      {guide.control}
    </Card>
  )
}
