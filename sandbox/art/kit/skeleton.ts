import type { SkeletonFile } from '../../../src/engine/skeleton/format.ts'
import type { Picture } from './picture.ts'

/** A `.sk` file and its texture, which lies beside it under the same name. */
export interface Skeleton {
  kind: 'skeleton'
  texture: Picture
  file: (texture: string) => SkeletonFile
}
