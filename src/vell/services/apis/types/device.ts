import type { AddressRecord, Amount, FileRecord, Id, Sparse } from './shared'

/** Categories, machine types, models and, for excavators, their variants: one level under the other. */
export type SpuNode = Sparse<{
  id: Id
  name: string
  url: string
  machineType: string
  subNode: SpuNode[]
}>

/** Which models a demand line accepts. */
export type SpuMapping = Sparse<{
  /** 1 any model, 2 those in `mappings`. */
  selectSpuType: number
  mappings: SpuModel[]
  allMappings: SpuModel[]
}>

export type SpuModel = Sparse<{
  spuMappingId: Id
  spuMappingName: string
  /** The model's id, in the records of orders and notices. */
  spuId: Id
  spuName: string
  skuList: Sku[]
}>

/** A variant of a model. */
export type Sku = SpuNode &
  Sparse<{
    skuId: Id
    skuName: string
    /** A machine that is reserved for the customer, and its factory number. */
    preDeviceInstanceId: Id
    preDeviceInstanceSN: string
  }>

export type Warehouse = Sparse<{ id: Id; name: string; address: string }>

/** Machines in each state, by the state's key. */
export type StatusCounts = Record<string, StatusCount | null | undefined>

/** `lendingIn` of them are other stores'; `statusName` is the state's name in the search through the fleet. */
export type StatusCount = Sparse<{ count: number; lendingIn: number; statusName: string }>

/** What the device lists filter by: rows under the id of their dictionary. */
export type SearchDictionary = Record<string, SearchDictionaryRow[] | null | undefined>

export type SearchDictionaryRow = Sparse<{ typeName: string; typeValueId: Id; typeValueName: string }>

/** A category with its models, as the model filter shows them. */
export type ModelCategory = Sparse<{
  typeValueId: Id
  typeValueName: string
  parentTypeValueId: Id
  type: Id
  children: ModelCategory[]
}>

/** A machine type that the merchant has in stock. */
export type DeviceModel = Sparse<{
  spuId: Id
  spuName: string
  mainPictureUrl: string
  badgeList: Sparse<{ value: Amount; color: string; size: string }>[]
}>

/** A machine as the search through the fleet lists it. */
export type FleetMachine = Sparse<{
  id: Id
  selfNo: string
  factoryNo: string
  brand: string
  nameParamValueAndUnit: string
  picture: FileRecord
  badgeList: Sparse<{ value: Amount; color: string; size: string }>[]
  statusCode: number
  /** 2 lent out. */
  lendingMark: number
  lendingOutMerchantName: string
  locationName: string
  startReorganizeTime: string
  projectName: string
  /** The screen that tells more, as JSON. */
  pageJumpUrl: string
}>

export type DeviceBrand = Sparse<{ id: Id; name: string }>

export type DeviceStatus = Sparse<{ name: string; enumName: string; code: Id }>

/** Where machines are: 1 a warehouse, 2 a place for a while, 3 a site. */
export type DeviceLocation = Sparse<{
  locationId: Id
  locationType: number
  locationTypeDesc: string
  locationName: string
  areaAddressModel: AddressRecord
}>

export type DeviceLocationGroup = Sparse<{
  locationType: number
  locationTypeDesc: string
  locationInfoList: DeviceLocation[]
}>

/** A machine that carries no label yet. */
export type UnlabelledDevice = Sparse<{
  id: Id
  deviceInstanceId: Id
  selfNo: string
  factoryNo: string
  machineType: string
  warehouseId: Id
  warehouseName: string
  extra: Sparse<{ factoryNo: string; factoryDate: string }>
}>

/** One document of a machine, ready to be fetched. */
export type DeviceFile = Sparse<{ url: string; extension: string }>

/** An entry of the merchant's goods: a model with its counts. */
export type DeviceGoods = Sparse<{
  deviceMerchantGoodsId: Id
  goodName: string
  deviceModel: string
  mainPictureUrl: string
  total: number
  inServiceTotal: number
  leaveUnusedTotal: number
  deviceMerchantGoodsParamVOS: Sparse<{
    deviceParamName: string
    strVal: string
    deviceParamEnUnit: string
    showTop: boolean
    showDetail: boolean
  }>[]
}>

export type ReadyTicketCounts = Sparse<{
  deviceCount: number
  waitProcessCount: number
  repairCount: number
  waitDispatchCount: number
  visibleWaitHandleCount: number
  visibleHandledCount: number
}>

/** One physical machine. */
export type DeviceInstance = Sparse<{
  id: Id
  merchantGoodImageUrl: string
  merchantGoodName: string
  selfNo: string
  qrcodeNo: string
  factoryNo: string
  brandName: string
  machineType: string
  /** 2 on the shelf, 27 off the shelf. */
  statusCode: number
  statusDesc: string
  /** 1 lent in, 2 lent out. */
  lendDeviceCode: number
  canRepair: boolean
  deviceFulfillmentInfo: Sparse<{ customerOrderId: Id }>
  controlRightMerchant: string
  controlRightWarehouse: string
  belongWarehouseName: string
  locationName: string
  warehousingDate: string | number
  operatingCondition: DeviceOperatingCondition
  params: DeviceParam[]
  attachmentSnapshotsV2: DeviceDocuments[]
  attachmentSnapshots: Sparse<{ exists: boolean; type: number }>[]
}>

/** What the machine's terminal reports. */
export type DeviceOperatingCondition = Sparse<{
  lat: Amount
  lng: Amount
  onlineStatus: string
  engineMode: number
  batteryLevel: Amount
  oilLevel: Amount
  poiName: string
  locateTime: string | number
  totalWorktime: Amount
}>

export type DeviceParam = Sparse<{
  deviceParamId: Id
  deviceParamName: string
  deviceParamDataType: string
  numericalVal: Amount
  enUnit: string
  strVal: string
}>

export type DeviceDocuments = Sparse<{
  exists: boolean
  typeName: string
  typeDesc: string
  attachmentSimpleList: Sparse<{ deviceAttachmentId: Id; name: string; extension: string }>[]
}>

/** A machine on a customer's site, from entry to exit. */
export type ServiceTicket = Sparse<{
  id: Id
  deviceName: string
  status: string
  leaseBeginTime: string | number
  leaseEndTime: string | number
  selfNo: string
  deviceInstanceId: Id
  imageUrl: string
  location: AddressRecord
  /** An open repair, or a damage assessment when `type` is "DAMAGE". */
  repairDamageInfo: Sparse<{ id: Id; type: string; text: string; statusDesc: string }>
}>

/** The order line that a machine serves. */
export type SellItemMapping = Sparse<{ customerSellItemId: Id }>

/** A machine as the search by number lists it. */
export type FoundDevice = Sparse<{
  id: Id
  selfNo: string
  factoryNo: string
  name: string
  merchantAbbreviation: string
  skuUrl: string
}>

/** What a QR code, or a search in its place, stands for. */
export type ScannedDevice = Sparse<{
  qrcode: Sparse<{ id: Id; qrcodeNo: string; customerSellItemId: Id }>
  /** The machine that carries the code. */
  boundData: Sparse<{
    id: Id
    /** The code is still free to be bound. */
    usable: boolean
    selfNo: string
    factoryNo: string
    deviceNo: string
    qrcodeNo: string
    machineType: string
    name: string
    categoryId: Id
    customerSellItemId: Id
    warehouseId: Id
    skuUrl: string
    extra: Sparse<{ factoryNo: string; factoryDate: string }>
  }>
}>
