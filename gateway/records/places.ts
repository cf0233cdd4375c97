/** A place as address records carry it. */
export type Place = {
  provinceCode: string
  provinceName: string
  cityCode: string
  cityName: string
  districtCode: string
  districtName: string
  addressTitle: string
  address: string
  fullAddress: string
  lng: number
  lat: number
}

const districts = {
  江岸区: '420102',
  江汉区: '420103',
  硚口区: '420104',
  汉阳区: '420105',
  武昌区: '420106',
  青山区: '420107',
  洪山区: '420111',
  东西湖区: '420112',
  蔡甸区: '420114',
  江夏区: '420115',
  黄陂区: '420116',
} as const

const place = (
  districtName: keyof typeof districts,
  addressTitle: string,
  address: string,
  lng: number,
  lat: number,
): Place => ({
  provinceCode: '420000',
  provinceName: '湖北省',
  cityCode: '420100',
  cityName: '武汉市',
  districtCode: districts[districtName],
  districtName,
  addressTitle,
  address,
  fullAddress: `湖北省武汉市${districtName}${address}${addressTitle}`,
  lng,
  lat,
})

/** The business works in one city; everything of the seed stands at one of these places. */
const storePlace = place('洪山区', '光谷广场', '珞喻路', 114.3984, 30.5057)

export const places: Place[] = [
  storePlace,
  place('洪山区', '光谷软件园', '关山大道1号', 114.4089, 30.4779),
  place('汉阳区', '王家湾', '龙阳大道', 114.2125, 30.5637),
  place('武昌区', '徐东销品茂', '徐东大街', 114.3436, 30.5912),
  place('江夏区', '藏龙岛科技园', '栗庙路', 114.4239, 30.4121),
  place('江夏区', '庙山工业园', '庙山大道', 114.3573, 30.4133),
  place('东西湖区', '金银湖', '金山大道', 114.2235, 30.6626),
  place('东西湖区', '吴家山保税物流中心', '东吴大道', 114.1326, 30.6361),
  place('青山区', '武钢体育中心', '冶金大道', 114.3936, 30.6272),
  place('青山区', '青山滨江商务区', '临江大道', 114.3705, 30.6432),
  place('江岸区', '后湖大道', '百步亭花园路', 114.3064, 30.6473),
  place('江岸区', '汉口江滩', '沿江大道', 114.3102, 30.6052),
  place('江汉区', '王家墩中央商务区', '云霞路', 114.2533, 30.6038),
  place('硚口区', '古田工业园', '古田二路', 114.2115, 30.6009),
  place('蔡甸区', '沌口经济开发区', '东风大道', 114.1629, 30.4966),
  place('蔡甸区', '中法生态城', '知音湖大道', 114.0903, 30.5487),
  place('黄陂区', '盘龙城', '盘龙大道', 114.2648, 30.7135),
  place('黄陂区', '天河机场', '机场二通道', 114.2142, 30.7766),
  place('洪山区', '白沙洲大桥', '青菱河路', 114.2784, 30.4931),
  place('洪山区', '武汉火车站', '白云路', 114.4243, 30.6073),
]

/** Out of the warehouses' reach. */
export const farPlace: Place = {
  provinceCode: '420000',
  provinceName: '湖北省',
  cityCode: '420500',
  cityName: '宜昌市',
  districtCode: '420503',
  districtName: '伍家岗区',
  addressTitle: '宜昌东站',
  address: '花溪路',
  fullAddress: '湖北省宜昌市伍家岗区花溪路宜昌东站',
  lng: 111.3896,
  lat: 30.6536,
}

/** Of somebody who has not said yet where he is. */
export const noPlace: Place = {
  provinceCode: '',
  provinceName: '',
  cityCode: '',
  cityName: '',
  districtCode: '',
  districtName: '',
  addressTitle: '',
  address: '',
  fullAddress: '',
  lng: 0,
  lat: 0,
}

/** The place with this number; numbers beyond the list start again. */
export const placeAt = (index: number) => places[index % places.length] ?? storePlace
