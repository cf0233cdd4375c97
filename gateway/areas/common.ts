import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { accounts } from '../records/accounts'
import { appVersions, isVersionName } from '../records/appVersions'
import { dictionary } from '../records/dictionaries'
import { citiesByLetter, regions } from '../records/regions'
import { switches } from '../records/switches'
import { rowsIn } from '../rowsIn'

on(Apis.common.getDictList, (call) => dictionary(call.need('dictType')))
on(Apis.common.getDictTree, (call) => dictionary(call.need('dictType')))
on(Apis.common.getDictListNew, (call) => dictionary(call.need('dictType')))
on(Apis.common.getDictByCode, (call) => dictionary(call.need('code')))
on(Apis.excavator.common.getDictByCode, (call) => dictionary(call.need('code')))

on(Apis.common.area.tree, () => regions)
on(Apis.common.area.cityFirstLetterList, () => citiesByLetter)

on(Apis.common.getVersion, (call) => {
  const name = switches.upgrade ?? call.text('channel')
  return isVersionName(name) ? appVersions[name] : {}
})

/** The map's own stand-in takes any key. */
on(Apis.common.getAmapKey, () => ({ key: 'local-gateway' }))

on(Apis.common.lbs.report, (call) => {
  accounts.update(call.account, { location: rowsIn(call.data.locationInfos).at(-1) })
  return true
})

on(Apis.common.latestLocation, ({ account }) => account.location ?? null)
