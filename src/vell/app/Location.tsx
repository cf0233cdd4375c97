import { useEffect, useEffectEvent, useRef } from 'react'
import { useWindowDimensions } from 'react-native'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { FloatingPanel } from '@/kit/FloatingPanel'
import { Header } from '@/kit/Header'
import { IconChevronLeft } from '@/kit/icons/IconChevronLeft'
import { IconNav } from '@/kit/icons/IconNav'
import { Map as MapView, type MapHandle } from '@/kit/Map'
import { Page } from '@/kit/Page'
import { useInsets } from '@/kit/hooks/useInsets'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { devices } from '@/services/devices'
import { Farm } from '@/services/farm'
import type { ScreenProps } from '@/services/routes'

const plant = (event: string, method: string) =>
  Farm.plant({ key: `vell_app_lead_detail_location${event}`, method })

/** One place on a map, with the way to the phone's map apps. */
export default function Location({ navigation, route }: ScreenProps<'/address/location'>) {
  const { lat, lng, addressTitle, address, fullAddress } = route.params ?? {}
  const position = { latitude: lat, longitude: lng }
  const { height } = useWindowDimensions()
  const { top } = useInsets()
  const map = useRef<MapHandle>(null)

  const center = useEffectEvent(() => map.current?.setCenter(position))
  useEffect(() => {
    plant('_sw', 'view')
    const timer = setTimeout(() => center(), 500)
    return () => clearTimeout(timer)
  }, [])

  const back = () => {
    plant('_back_ck', 'click')
    navigation.goBack()
  }
  const openMapApp = () => {
    plant('_ck', 'click')
    devices.geo({
      lat,
      lng,
      addressTitle: addressTitle || address || fullAddress,
      address: address || fullAddress,
    })
  }

  return (
    <Page>
      <MapView
        ref={map}
        located={false}
        defaultPosition={position}
        markers={[{ position }]}
        style={css('flex-none', { height: height * 0.7 })}
      />
      <Header
        mode="transparent"
        Left={
          <Button
            type="flat"
            aria-label="返回"
            style="width-36 height-36 ml-12 rounded-18 bg-white"
            onPress={back}
          >
            <IconChevronLeft width={24} height={24} style={css('text-1')} />
          </Button>
        }
      />
      <FloatingPanel defaultHeight={height * 0.3} minHeight={height * 0.3} maxHeight={height - top}>
        <View style="row items-center ph-12 pt-8 pb-24">
          <View style="flex-1 mr-16">
            <Text role="heading" style="text-1 text-20 text-500">
              {addressTitle || fullAddress || '-'}
            </Text>
            <Text style="text-2 text-16 mt-4">{address || '-'}</Text>
          </View>
          <Button
            type="flat"
            aria-label="打开地图应用"
            style="width-50 height-50 rounded-8 bg-brand-5"
            onPress={openMapApp}
          >
            <IconNav width={20} height={20} style={css('text-primary')} />
          </Button>
        </View>
      </FloatingPanel>
    </Page>
  )
}
