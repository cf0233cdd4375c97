import { idCardFault, nameFault } from './person'

test.each([
  ['', '姓名不可为空'],
  ['王强', ''],
  ['Maria', ''],
  ['欧阳王强强', ''],
  ['欧阳王强强强', '请填写5个字以内的姓名'],
  ['王 强', '姓名只能填写中文或字母'],
  ['王强2号挖掘机手', '姓名只能填写中文或字母'],
])('the name "%s" is told: %s', (name, fault) => expect(nameFault(name)).toBe(fault))

test.each([
  ['', ''],
  ['42010619850812001X', ''],
  ['42010619850812001', '请输入正确的18位身份号'],
  ['42010619850812001X1', '请输入正确的18位身份号'],
  ['420106-9850812001X', '请输入正确的18位身份号'],
])('the identity number "%s" is told: %s', (number, fault) => expect(idCardFault(number)).toBe(fault))
