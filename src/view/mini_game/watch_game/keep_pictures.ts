import { terrok } from '../../../terrok/terrok'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'

/** Loads pictures, so that none is missing when its turn comes. They go with the page. */
export const keepPictures = (open: ParamRespOpenUI, paths: Iterable<string> = []) =>
  Promise.allSettled(Array.from(paths, async (path) => open.addDisposeAfterPageRemove(await terrok.loadImage(path))))
