import type { qlInfo } from './qlInfo'

const MINUTE = 60

/** What a minute costs the pet, as long as the server hasn't said better. Its strength is the server's business. */
export function fade(pet: qlInfo) {
  const { clean, hunger, mood } = pet.getPropertyRules() ?? {}
  const before = pet.getMoodValue()
  const lose = (speed = 0) => MINUTE * speed
  pet.setAttributeValue('CleanValue', pet.getCleanValue() - lose(clean?.speed))
  pet.setAttributeValue('SatietyValue', pet.getSatietyValue() - lose(hunger?.speed))
  if (pet.getIsClean()) pet.setAttributeValue('MoodValue', before - lose(mood?.clean?.speed))
  // One that is hungry as well only minds that.
  if (pet.getIsHungryStats()) pet.setAttributeValue('MoodValue', before - lose(mood?.hunger?.speed))
}
