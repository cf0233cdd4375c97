import { PHONE_INSPECTION } from '@/components/business/customer/phoneNumbers'
import type { FormField } from '@/kit/form/types'
import { Text } from '@/kit/Text'
import type { ServiceCategory, ShopTag, StoreDetail } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { plantPress } from './tracking'
import type { StoreField, StoreValues } from './values'

/** What a field's item needs beside the value. */
export type FieldSettings = {
  tags?: ShopTag[]
  categories?: ServiceCategory[]
  onDragStart?: () => void
  onDragRelease?: () => void
}

type ShopField = {
  /** The title of the field's row and of its screen. */
  headerTitle: string
  /** It has still to be filled in. */
  checkEmpty: (detail: StoreDetail) => boolean
  item?: (settings: FieldSettings) => FormField<StoreValues>
}

const offered = (detail: StoreDetail) => listOf(detail.inServiceAllCategoryDevice)

/** Each part of the shop's profile. */
export const fields: Record<StoreField, ShopField> = {
  storePics: {
    headerTitle: '店铺照片',
    checkEmpty: ({ storePics }) => !listOf(storePics).length,
    item: ({ onDragStart, onDragRelease }) => ({
      name: 'storePics',
      type: 'imageUploaderDND',
      label: '店铺照片',
      maxFiles: 10,
      helpText: '最多上传10张，单张大小不超过5M',
      inspection: [PHONE_INSPECTION],
      onDragStart,
      onDragRelease,
    }),
  },
  storeName: {
    headerTitle: '店铺名称',
    checkEmpty: ({ storeName }) => !storeName,
    item: () => ({
      name: 'storeName',
      label: '店铺名称',
      required: true,
      maxLength: 20,
      countable: true,
      onFocus: () => plantPress('shop_detail_name_input_ck'),
    }),
  },
  storeFeatureLabelIds: {
    headerTitle: '特色标签',
    checkEmpty: ({ storeTags }) => !listOf(storeTags).length,
    item: ({ tags }) => ({
      name: 'storeFeatureLabelIds',
      type: 'selector',
      label: (
        <Text style="text-14">
          特色标签<Text style="text-12 text-2">（最多可选3个）</Text>
        </Text>
      ),
      options: tags,
      columns: 3,
      labelKey: 'tagDesc',
      valueKey: 'id',
      appearance: 'button',
      max: 3,
    }),
  },
  storeIntroduction: {
    headerTitle: '店铺介绍',
    checkEmpty: ({ storeIntroduction }) => !storeIntroduction,
    item: () => ({
      name: 'storeIntroduction',
      label: '店铺介绍',
      maxLength: 200,
      multiline: true,
      countable: true,
      onFocus: () => plantPress('shop_detail_introduce_input_ck'),
    }),
  },
  storeAddress: {
    headerTitle: '仓库位置',
    checkEmpty: ({ address }) => !address,
    item: () => ({
      name: 'storeAddress',
      type: 'map',
      label: '仓库位置',
      required: true,
      onCenterChange: () => plantPress('shop_detail_location_drag_ck'),
      onInputFocus: () => plantPress('shop_detail_location_input_ck'),
    }),
  },
  storeBusinessScopeInfos: {
    headerTitle: '设备管理',
    checkEmpty: (detail) =>
      !offered(detail).length ||
      offered(detail).some(
        ({ modelRangeFlag, modelRangeList }) => modelRangeFlag && !listOf(modelRangeList).length,
      ),
    item: ({ categories }) => ({
      name: 'storeBusinessScopeInfos',
      type: 'zelCategoryPicker',
      tellsAgain: true,
      label: '设备管理',
      required: true,
      multiple: true,
      data: categories,
    }),
  },
  secondCategoryInfoList: {
    headerTitle: '设备照片',
    checkEmpty: (detail) =>
      offered(detail).every(({ storeBusinessScopeModel }) => !listOf(storeBusinessScopeModel).length),
    item: ({ categories }) => ({
      name: 'secondCategoryInfoList',
      type: 'zelCategoryImage',
      label: '设备照片',
      data: categories,
    }),
  },
  // Changed with the login's number, on a screen of its own.
  storeInChargePersonPhone: {
    headerTitle: '联系电话',
    checkEmpty: ({ storeInChargePersonPhone }) => !storeInChargePersonPhone,
  },
}

export const groups: { title: string; names: StoreField[] }[] = [
  {
    title: '基本信息',
    names: [
      'storePics',
      'storeName',
      'storeFeatureLabelIds',
      'storeIntroduction',
      'storeAddress',
      'storeInChargePersonPhone',
    ],
  },
  { title: '设备信息', names: ['storeBusinessScopeInfos', 'secondCategoryInfoList'] },
]

/** Links and cards may name fields that don't exist. */
export const isStoreField = (name: string | undefined): name is StoreField =>
  name !== undefined && Object.hasOwn(fields, name)
