import type { IdentityCheck, PhotoSide, Recognised } from '@/records/identity';

export const identityCheck: IdentityCheck = 'idcard_three';

/** What is read in any photo: an ID card has dates with a time, and may end later than a form lets members choose. */
export const idCard: Record<PhotoSide, Recognised> = {
  front: {
    name: '林晓',
    nation: '汉',
    sex: '女',
    birth_date: '1990-01-02T00:00:00',
    address: '浙江省杭州市西湖区文三路478号2幢1单元1602室',
    idcard: '330106199001020028',
  },
  back: { organize: '杭州市公安局西湖分局', start_date: '2015-01-01T00:00:00', end_date: '2035-01-01' },
};

export const vehicleLicence: Record<PhotoSide, Recognised> = {
  front: {
    license_no: '浙A·8K526',
    car_type: '小型轿车',
    owner: '林晓',
    address: '浙江省杭州市西湖区文三路478号',
    use_character: '非营运',
    brand_model: '远航牌YH7150A',
    vin: 'LSVNV2182E2100001',
    engine_no: '416098',
    register_date: '2021-06-18T00:00:00',
    issue_date: '2021-06-18T00:00:00',
    issue_unit: '浙江省杭州市公安局交通警察支队',
  },
  back: {
    total_mass: '1835kg',
    curb_weight: '1320kg',
    overall_size: '4605×1765×1460mm',
    fuel_type: '汽油',
    inspect_record: '检验有效期至2027年06月浙A(01)',
    certificate_no: '3313004839102',
    manned_count: '5人',
    file_no: '330100826431',
  },
};

/** The name of the legal person could not be read. */
export const businessLicence: Recognised = {
  unit_name: '杭州青禾文化创意有限公司',
  creditno: '91330106MA2KC7X41B',
};
