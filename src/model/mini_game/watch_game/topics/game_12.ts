import { frameTopic } from './frame'

/** Monkeys and gifts. */
export const topics = [
  frameTopic(2, 'gc12_hz1', 'gc12_hz4', 'gc12_hz6', 'gc12_hz8'),
  frameTopic(3, 'gc12_hz2', 'gc12_hz3', 'gc12_hz5', 'gc12_hz7'),
  frameTopic(3, 'gc12_lwh1', 'gc12_lwh2', 'gc12_lwh3', 'gc12_lwh5'),
  frameTopic(4, 'gc12_lwh8', 'gc12_lwh4', 'gc12_lwh7', 'gc12_lwh6'),
]
