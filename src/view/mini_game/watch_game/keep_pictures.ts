import { terrok } from '../../../terrok/terrok'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'

/** Loads all pictures that a game's topics name, so that none is missing when its topic comes. They go with the page. */
export function keepPictures(open: ParamRespOpenUI, topics: readonly object[]) {
  const paths = new Set(JSON.stringify(topics).match(/[^"]+\.(png|jpg)/g))
  for (const path of paths)
    terrok.loadImage(path).then(
      (image) => open.addDisposeAfterPageRemove(image),
      () => {},
    )
}
