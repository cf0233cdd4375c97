/*
 * Shows a shop profile form and fills it once the form asks for its data. Loading first fetches
 * the category tree, then gives the fields their configuration, and last sets sample values whose
 * ids come from that same tree. Dragging a photo feeds back into the form's scrolling through one
 * flag. The button above the fields only emits an event.
 */
import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Form } from '@/kit/form/Form'
import type { FormField, FormHandle } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { merchantStore } from '@/services/stores/merchantStore'

const fields: FormField[] = [
  { type: 'group' },
  { name: 'storeMainImage', type: 'zelMainImage' },
  { type: 'group' },
  {
    name: 'storePics',
    label: '店铺照片',
    type: 'imageUploaderDND',
    maxFiles: 10,
    helpText: '最多上传10张，单张大小不超过5M',
  },
  { type: 'group' },
  { name: 'scopes', label: '设备管理', type: 'zelCategoryPicker', required: true },
  { type: 'group' },
  { name: 'secondCategoryInfoList', label: '设备照片', type: 'zelCategoryImage' },
]

/**
 * Builds a path without a host, unlike an uploaded picture's full address.
 */
const picture = (name: string) => ({ url: `/pictures/machine/${name}.svg` })

/** The profile of a shop on the platform. */
export function ShopForm() {
  const form = useRef<FormHandle>(null)
  // True from the start of a photo drag until its release. It turns the form's scrolling off
  // meanwhile, so the page doesn't move under the dragged photo.
  const [isStill, setIsStill] = useState(false)

  // Runs as the form's onLoad, when the ref can be used. If the category request fails, the
  // rejection goes to the form and neither configs nor values are set.
  const load = async () => {
    // Not awaited, and a failure is swallowed, so the store refresh can neither delay nor stop the
    // form.
    void merchantStore.refresh('STORE_MAIN_PIC').catch(() => undefined)
    const data = (await Apis.merchant.manage.categoryAllTree()) ?? []
    // Picks the first two categories and the first two children of the first. In a short or empty
    // tree they are undefined, and the optional chaining below then gives undefined ids instead of
    // an error.
    const [first, second] = data
    const [one, other] = first?.subNode ?? []
    // The two category fields share one tree. It is set before the values because the ids in them
    // refer to its entries.
    form.current?.setConfigs({
      scopes: { data },
      secondCategoryInfoList: { data },
      storePics: { onDragStart: () => setIsStill(true), onDragRelease: () => setIsStill(false) },
    })
    // Mixes full and sparse entries on purpose of coverage: a null between two models, a
    // subcategory with only an id, and null in place of a list. Passing picture straight to map
    // works because it ignores the index that map adds.
    form.current?.setValues({
      storeMainImage: [{ ...picture('boom'), checkStatus: 3, checkRemark: '照片模糊' }],
      storePics: ['scissor', 'boom', 'forklift', 'excavator'].map(picture),
      scopes: [
        {
          firstCategoryId: first?.id,
          secondCategoryInfoList: [
            {
              secondCategoryId: one?.id,
              categoryPhotos: [picture('scissor'), picture('boom')],
              modelRangeFlag: true,
              modelRangeList: [{ id: 1, name: 'JCPT1008HD' }, null, { id: 2, name: 'GTJZ0808' }],
            },
            { secondCategoryId: other?.id },
          ],
        },
        { firstCategoryId: second?.id, secondCategoryInfoList: null },
      ],
      secondCategoryInfoList: [
        { secondCategoryId: one?.id, categoryPhotos: [picture('scissor')] },
        { secondCategoryId: other?.id, categoryPhotos: null },
      ],
    })
  }
  return (
    <Form
      ref={form}
      fields={fields}
      onLoad={load}
      scrollProps={{ scrollEnabled: !isStill }}
      prepend={
        <Button
          size="sm"
          type="tertiary"
          style="self-end mh-12 mt-12"
          onPress={() => eventEmitter.emit('pick:merchant-category')}
        >
          选择品类
        </Button>
      }
    />
  )
}
