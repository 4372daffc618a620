import { ofDevice } from '../../core/session/of_device'
import { log, warn } from '../../core/tools/log'
import { ask } from '../ask'

/** Run: what the device can do of sound and pictures in live lessons; the host writes it. */
export const abilityKey = 'abilityToSet'

/** Each bit stands for a maker of live lessons' sound and pictures; this is the usual one. */
const USUAL = 1

export interface Ability {
  value: { ability?: number | string | null }
  /** The host said nothing useful, and the usual maker is assumed. */
  isAssumed: boolean
}

/** What the device can do. 0 is an answer too: it can take part in nothing that needs a maker. */
export async function loadAbility(): Promise<Ability> {
  const value = await ofDevice.run.read<Ability['value']>(abilityKey)
  if (value && !(value.ability && Number(value.ability) < 1)) return { value, isAssumed: false }
  log(`原生没有音视频能力集，使用默认值${USUAL}`)
  return { value: { ability: USUAL }, isAssumed: true }
}

/** Whether the device can do all that a lesson needs. */
export const getAbilityBycamp = (cpbUse: unknown, { value }: Pick<Ability, 'value'>): boolean =>
  (Number(cpbUse) & Number(value.ability)) === Number(cpbUse)

/** What a lesson needs. */
export async function reqLiveVideoType(liveId: number): Promise<number | undefined> {
  const path = '/api_index.php/student/live_video/getCpbUse'
  try {
    return (await ask.lessons<{ cpbUse?: number } | null>(path, { liveId })).respData?.cpbUse
  } catch (error) {
    warn('获取直播间类型失败')
    throw error
  }
}
