import { Apis } from '@/services/apis'
import { freightFor } from '../business/transport/freight'
import { on } from '../endpoints'
import { projects } from '../records/projects'
import { warehouses } from '../records/warehouses'

type Line = { num?: number | string } | null

on(Apis.business.getOutboundAddressCount, (call) => call.list(warehouses).length)

on(Apis.business.freightPriceCalc, (call) => {
  const { place } = call.record(projects, 'projectId', '工程不存在')
  const lines = Array.isArray(call.data.devices) ? (call.data.devices as Line[]) : []
  const count = lines.reduce((sum, line) => sum + Number(line?.num ?? 0), 0)
  const [warehouse] = call.list(warehouses)
  if (!count || !warehouse) return { calcSuccess: false, toast: '请先添加设备' }
  const freight = freightFor(count, warehouse.place, place)
  return freight === undefined
    ? { calcSuccess: false, toast: '该工程超出可计算运费的范围' }
    : { calcSuccess: true, freight }
})
