import { opens } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { ShareMode } from '../home/openers/COpenPage'
import type { UpgradeGift } from '../lesson/ProtoRequest'
import type { Memento, StageBook } from '../upgrade/memento'

const BOOK = ['pages/upgrade.atlas']
const page = { model: 'upgrade', type: E_UI_TYPE.TIPS, atlas: [...BOOK, 'pages/new_main/dialog.atlas'] }

/** A stage of the course is done: a book of memories, to look at and to share. */
export const upgrade = {
  upgrade_gift: opens<{ data?: UpgradeGift }>({
    ...page,
    type: E_UI_TYPE.STATIC_TOP,
    atlas: BOOK,
    comesByItself: true,
  }),
  /** `isNew` when the child has just unpacked it. */
  upgrade_book: opens<{ data?: StageBook; isNew?: boolean }>({
    ...page,
    atlas: BOOK,
    image: ['pages/upgrade/box_book.png'],
  }),
  upgrade_letter: opens<{ data?: Memento }>(page),
  /** What was taken out is `false`: so the page comes back after a restart. */
  upgrade_choice: opens<{ data?: Memento; photo?: boolean; trophy?: boolean }>({
    ...page,
    image: ['pages/upgrade/box_g.png'],
  }),
  upgrade_share: opens<{ data?: Memento; mode?: ShareMode }>(page),
}
