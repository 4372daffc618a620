/*
 * Builds four rows of numbered pictures for the frame.
 */
import { frameTopic } from './frame'

/**
 * `right` counts from 1: 3 with 16, 15, 13, 14 frames picture 13.
 */
const row = (right: number, ...numbers: number[]) => frameTopic(right, ...numbers.map((n) => `gc13_pic_${n}`))

/** Rockets, robots, houses and ices. */
export const topics = [row(3, 16, 15, 13, 14), row(4, 9, 10, 11, 12), row(2, 4, 3, 2, 1), row(4, 8, 7, 6, 5)]
