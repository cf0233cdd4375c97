import { Button } from '@/kit/Button'
import { css, styleVariables } from '@/kit/css'
import { usePreview } from '@/kit/hooks/usePreview'
import { Image } from '@/kit/Image'
import { Modal } from '@/kit/overlays/Modal'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { SecondCategoryEntry } from '@/services/apis/types'
import { push } from '@/services/context'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'

const noPhoto: number = require('./pictures/zel-category-image-empty.png')

type Props = { name: string; entry: SecondCategoryEntry; onModelsPress: () => void }

const noModels = '暂无可选型号'
/** So many letters of the models' names fit beside their title. */
const MODELS_LENGTH = 7

/** A category of the shop with its photos and models, half as wide as its row. */
export function CategoryCard({ name, entry, onModelsPress }: Props) {
  const { previewImage } = usePreview()
  const photos = listOf(entry.categoryPhotos)
  const hasModels = entry.modelRangeFlag === true
  const models = listOf(entry.modelRangeList)
    .map((model) => model.name ?? '')
    .join('、')
  const plant = (key: string) =>
    Farm.plant({ key: `shop_detail_category_${key}_ck`, method: 'click', params: entry })

  const showModels = () => {
    plant('more')
    return Modal.alert({ title: `${name}型号`, text: models })
  }
  const manageModels = () => {
    if (!hasModels) return Toast.show(noModels)
    plant('model_picker')
    onModelsPress()
  }
  const managePhotos = () => {
    plant('image_picker')
    // `push`, since this form and that of the photos are one route: this one stays open with its unsaved changes.
    void push('/merchant/manage/form', { field: 'secondCategoryInfoList' })
  }

  return (
    <View style="width-48% border-0.5 border-line-1 rounded-8 hidden">
      {photos[0] ? (
        <Touchable aria-label={`查看${name}照片`} onPress={() => previewImage(photos)}>
          <Image source={photos[0]} resizeMode="cover" style="height-104" />
          <View style={css('absolute top-0 right-0 ph-8 pv-2 rounded-bottom-left-8', styles.count)}>
            <Text style="text-10 text-white">{`共${photos.length}张`}</Text>
          </View>
        </Touchable>
      ) : (
        <View style="height-104 items-center justify-center border-bottom-0.5 border-line-1">
          <Image source={noPhoto} style="width-80 height-70" />
          <Text style="text-10 text-3">暂无图片</Text>
        </View>
      )}
      <View style="pa-8 gap-8">
        <Text numberOfLines={1} style="text-14 text-500 text-center">
          {name}
        </Text>
        <View style="row items-center justify-center min-height-20">
          <Text numberOfLines={1} style="text-12 text-2 shrink-1">
            {hasModels ? '型号：' : noModels}
            {hasModels ? models || <Text style="text-12 text-warning">待完善</Text> : null}
          </Text>
          {hasModels && models.length > MODELS_LENGTH ? (
            <Button type="flat" textStyle="text-12" hitSlop={8} onPress={showModels}>
              更多
            </Button>
          ) : null}
        </View>
        <View style="row wrap gap-8">
          <Button
            size="xs"
            type="tertiary"
            aria-disabled={!hasModels}
            style="flex-1 ph-0"
            textStyle={css(!hasModels && 'text-3')}
            onPress={manageModels}
          >
            型号管理
          </Button>
          <Button size="xs" type="tertiary" style="flex-1 ph-0" onPress={managePhotos}>
            图片管理
          </Button>
        </View>
      </View>
    </View>
  )
}

const styles = css.create({ count: { backgroundColor: `${styleVariables.color1}99` } })
