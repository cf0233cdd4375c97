/*
 * Shows the address of the job and its distance from the merchant's warehouse, and opens the map
 * page on a press. Whether the place has a latitude decides both what is drawn and whether a press
 * leads anywhere; without one there is just a dash. The distance flag switches the wording between
 * driving and straight-line distance and brings in the help button for the former.
 */
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconHelpCircle } from '@/kit/icons/IconHelpCircle'
import { IconLocationFilled } from '@/kit/icons/IconLocationFilled'
import { Modal } from '@/kit/overlays/Modal'
import { PressBox } from '@/kit/PressBox'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { LeadDetailRecord } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { Farm } from '@/services/farm'

/**
 * Reached only from the help button, which is drawn only for a driving distance, so the text can
 * speak of the planned route alone.
 */
const explainDistance = () =>
  void Modal.alert({
    title: '驾车距离',
    text: '驾车距离：根据高德导航路线规划，优先按“少收费”的路线计算驾车距离。该距离仅供您参考，请根据实际情况评估运输距离。',
    confirmText: '我知道了',
  })

/** Where the machine is to work; a press shows it on the map. */
export function LeadPlace({ leadUseDevicePlace: place, distance, distanceCalcFlag }: LeadDetailRecord) {
  // Only the latitude is tested, and by truthiness, so a missing place and a missing latitude end
  // the same way.
  const isOnMap = Boolean(place?.lat)
  const open = () => {
    // Sent for every press on the box, also when there is no place to open.
    Farm.plant({ key: 'vell_app_lead_detail_location_ck', method: 'click' })
    // The test of place looks doubled, but isOnMap is a plain boolean and doesn't tell TypeScript
    // that place is there.
    if (place && isOnMap) void navigate('/address/location', place)
  }
  // With the flag set and a distance of "3km" the line reads "距您仓库驾车距离3km"; without the flag it
  // says 直线 instead. An empty distance shows as "-".
  return (
    <PressBox style="gap-2" onPress={open}>
      {place && isOnMap ? (
        <>
          {place.addressTitle ? (
            <Text numberOfLines={1} style="max-width-270">
              {place.addressTitle}
            </Text>
          ) : null}
          {place.address ? <Text style="max-width-270 text-12 text-2">{place.address}</Text> : null}
          <View style="row items-center gap-4">
            <IconLocationFilled width={14} height={14} style={css('text-primary')} />
            <Text style="text-12 text-primary">
              {`距您仓库${distanceCalcFlag ? '驾车' : '直线'}距离${distance || '-'}`}
            </Text>
            {distanceCalcFlag ? (
              <Button type="flat" aria-label="驾车距离说明" hitSlop={12} onPress={explainDistance}>
                <IconHelpCircle width={14} height={14} style={css('text-2')} />
              </Button>
            ) : null}
          </View>
        </>
      ) : (
        <Text>-</Text>
      )}
    </PressBox>
  )
}
