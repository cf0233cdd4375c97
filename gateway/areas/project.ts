import { Apis } from '@/services/apis'
import type { ProjectRecord, ReceivableProject } from '@/services/apis/types'
import { receivablesOf } from '../business/money/billing'
import { receivableRecord } from '../business/money/billRecords'
import { projectRecord } from '../business/sales/projectRecord'
import { on, onCreate, type Call } from '../endpoints'
import { kilometres } from '../platform/kilometres'
import { RecordForm } from '../recordForm'
import { accounts } from '../records/accounts'
import { clues } from '../records/clues'
import { customers } from '../records/customers'
import type { Place } from '../records/places'
import { projects, type Project } from '../records/projects'
import { warehouses } from '../records/warehouses'
import { now } from '../time'

/** In kilometres: what lies further from every warehouse is not served. */
const reach = 100

const isTooFar = (call: Call, { place }: Project) =>
  Boolean(place.lat) && call.list(warehouses).every((warehouse) => kilometres(warehouse.place, place) > reach)

const inRegion = (call: Call<'cityCode' | 'districtCode' | 'provinceCode'>) =>
  call
    .list(projects)
    .filter(({ place }) =>
      (['provinceCode', 'cityCode', 'districtCode'] as const).every(
        (name) => !call.text(name) || String(place[name]) === call.text(name),
      ),
    )

const words = {
  projectName: ({ name }: Project) => name,
  address: ({ place }: Project) => place.fullAddress,
  addressTitle: ({ place }: Project) => place.addressTitle,
  salesBdName: ({ salesId }: Project) => accounts.find(salesId)?.name,
}

/** The search box sends its text under several names: one hit is enough. */
function found(call: Call<'cityCode' | 'districtCode' | 'provinceCode' | keyof typeof words>) {
  const searches = (Object.keys(words) as (keyof typeof words)[]).filter((name) => call.text(name))
  return inRegion(call)
    .filter(
      (project) =>
        !searches.length || searches.some((name) => words[name](project)?.includes(call.text(name))),
    )
    .sort((one, other) => other.createTime.localeCompare(one.createTime))
}

/** What the form sends, as it is kept. */
function written({ data }: Call) {
  const sent = data as ProjectRecord
  return {
    name: sent.projectName ?? '',
    place: (sent.areaAddress ?? {}) as Place,
    projectType: sent.projectType ?? '',
    buildingCategory: sent.buildingCategory ?? '',
    constructionStage: sent.constructionStage ?? '',
    ownerType: sent.ownerType ?? '',
    generalContractorType: sent.generalContractorType ?? '',
    markStatus: Number(sent.markStatus ?? 0),
  }
}

/** It opens with a project as one of these has told it. */
const form = new RecordForm(projects, projectRecord, written)

on(Apis.project.listProject, (call) => {
  const checksDistance = call.text('checkWarehouseDistance') === 'true'
  const page = call.page(found(call))
  const records = page.records.map((project) => ({
    ...form.open(call, project),
    ...(checksDistance && { outOfWarehouseDistance: isTooFar(call, project) }),
  }))
  return { ...page, records }
})

/** A lead that another store has passed on comes with its site. */
function siteFor(call: Call<'id'>) {
  const lead = call.list(clues).find(({ projectId }) => String(projectId) === call.text('id'))
  return lead ? projects.get(lead.projectId) : call.record(projects)
}

on(Apis.project.getProject, (call) => form.open(call, siteFor(call)))

on(Apis.project.searchNearProjects, (call) => {
  const centre = { lat: call.need('lat'), lng: call.need('lng') }
  const radius = Number(call.need('radius')) / 1000
  const keyword = call.text('keyword')
  return inRegion(call)
    .filter(({ place, name }) => place.lat && name.includes(keyword))
    .map((project) => ({ project, way: kilometres(centre, project.place) }))
    .filter(({ way }) => way <= radius)
    .sort((one, other) => one.way - other.way)
    .map(({ project }) => form.open(call, project))
})

onCreate(Apis.project.addProject, (call) => {
  call.need('projectName')
  const { merchant, account } = call
  return projects.add({ ...written(call), merchantId: merchant.id, salesId: account.id, createTime: now() })
    .id
})

on(Apis.project.editProject, (call) => {
  const project = siteFor(call)
  projects.update(project, form.edits(call, project))
  return null
})

/** The projects on which a customer still owes money. */
on(Apis.project.receivableProjectList, (call) => {
  const { id } = call.record(customers, 'customerId')
  return receivablesOf(call)
    .filter(({ project, customer, open }) => {
      return customer.id === id && open > 0 && project.name.includes(call.text('search'))
    })
    .map((row): ReceivableProject => {
      const { projectId, projectName, customerId, merchantSignSubjectId, amount2Pay, overdueAmount } =
        receivableRecord(row)
      return {
        ...{ projectId, projectName, customerId, merchantSignSubjectId, amount2Pay },
        amount2Overdue: overdueAmount,
        areaAddress: row.project.place,
      }
    })
})
