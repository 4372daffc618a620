/*
 * Puts loading, messages and the clouds within reach of a page, through the response object it is
 * handed. Pictures and subscriptions are registered with `page` for release after its removal,
 * atlases are collected with `page` as their owner, and `pagePrepared` lets go of the clouds.
 */
import { DISPOSE_NONE } from '../base/dispose'
import type { CMessageManager } from '../message/message_manager'
import { message } from '../message/names'
import type { PageResources } from '../resource/page_resources'
import type { BuiltPage, ParamRespOpenUI } from './page_contract'
import type { CUIPage } from './page_record'
import type { PageTransition } from './transition'

/** Adds to a built page what it can do as long as it lives. What it takes or begins ends with it. */
export function addServices(
  built: BuiltPage,
  page: CUIPage,
  resources: PageResources,
  messages: CMessageManager,
  transition: PageTransition,
): ParamRespOpenUI {
  return Object.assign(built, {
    async loadURLImage(url: string) {
      page.addDisposeAfterPageRemove(await resources.loadImage(url))
      return url
    },
    async loadAtlas(paths: string[] = []) {
      const loads: Promise<string>[] = []
      // The calls gather their promises in `loads`, so the files load side by side and one failure
      // rejects the whole call.
      for (const path of paths) resources.collectAtlas(path, page, loads)
      await Promise.all(loads)
    },
    onMessage<T>(messageName: string, listener: (data: T) => void, receiver?: unknown) {
      // `regist` may give nothing back; `DISPOSE_NONE` then keeps the result disposable.
      const subscription = messages.regist(messageName, listener, receiver) ?? DISPOSE_NONE
      page.addDisposeAfterPageRemove(subscription)
      return subscription
    },
    pagePrepared() {
      // Without a hold on the clouds this does nothing, but the message still goes out.
      transition.uncover(page)
      messages.send(message.H52NT_PAGE_PREPARED)
    },
    addDisposeBeforePageRemove: page.addDisposeBeforePageRemove.bind(page),
    addDisposeAfterPageRemove: page.addDisposeAfterPageRemove.bind(page),
  })
}
