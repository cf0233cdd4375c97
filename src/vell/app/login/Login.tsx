import { CodeStep } from './CodeStep'
import { PhoneStep } from './PhoneStep'
import type { LoginProps } from './useLoginScreen'

export default function Login(props: LoginProps) {
  return props.route.params?.step === 'code' ? <CodeStep {...props} /> : <PhoneStep {...props} />
}
