/*
 * Checks that a payment is neither sent twice nor taken for lost when its answer fails to come,
 * and that the state of a good follows the purse. The mall's server is replaced by a spy that
 * hands out purse readings in turn, and the sending by a function with prepared answers. Both are
 * used up step by step, so each row is a little story in time.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { EVENT_CHILD_LEFT } from '../../common/events'
import { E_SALE_STATUS } from '../../common/playground/mall'
import { EventNotice } from '../../core/event/EventNotice'
import { nibos_proto } from '../../core/request/service_client'
import { CSDKError, E_SDK_ERROR_TYPE } from '../../terrok/base/error'
import { NibosMallControl } from './NibosMallControl'
import { NibosMallModel } from './NibosMallModel'
import { Payment } from './payment'

const { NORMAL, SELLOUT, LACKMONEY } = E_SALE_STATUS

/** What the mall's server says the child has, one answer after the other; the last one stays. Nothing: nobody answers. */
function purses(...coins: (number | undefined)[]) {
  return vi.spyOn(nibos_proto, 'reqProto').mockImplementation(async () => {
    const qlb = coins.length > 1 ? coins.shift() : coins[0]
    if (qlb === undefined) throw new Error('lost')
    return { respData: { qlb, star: qlb } } as never
  })
}
const forget = () => EventNotice.instance().Emit(EVENT_CHILD_LEFT)

// The mall's model is shared by the tests, and the last one begins with a purse that must still be
// unknown.
afterEach(() => {
  vi.restoreAllMocks()
  forget()
})

/**
 * These are functions, so that a rejection arises only when something is sent. A promise rejected
 * beforehand would be reported as unhandled.
 */
const refused = () => Promise.reject(new CSDKError('', E_SDK_ERROR_TYPE.TIPS, { code: 41003, msg: '不够' }))
const gaveUp = () => Promise.reject(new CSDKError('', E_SDK_ERROR_TYPE.TIPS, { code: 502, msg: '[502]' }))
const lost = () => Promise.reject(new Error('lost'))
const paid = () => Promise.resolve()

// The columns are the purse readings, the answers to sending, the outcome of each try and the
// number of sends. With a cost of 30, a purse that goes from 100 to 70 shows that the lost payment
// arrived; one that stays at 100 shows that it didn't.
test.each([
  ['is answered', [100], [paid], ['paid'], 1],
  ['is refused: it can be tried again', [100], [refused, paid], ['failed', 'paid'], 2],
  ['arrives, but its answer is lost: it is not sent again', [100, 70], [lost], ['paid'], 1],
  ['arrives, but a gateway gave up: it is not sent again', [100, 70], [gaveUp], ['paid'], 1],
  ['never arrives, after one that did', [100, 70, 70], [paid, lost], ['paid', 'failed'], 2],
  ['never arrives: it is sent again', [100, 100], [lost, paid], ['failed', 'paid'], 2],
  ['and nobody can say whether it arrived; later the purse tells', [100, undefined, 70], [lost], ['failed', 'paid'], 1],
])('A payment %s', async (_, purse, answers, outcomes, sent) => {
  purses(...purse)
  // `shift` takes from the row's own array, so a row can run only once. The last answer stays for
  // further sends.
  const send = vi.fn(() => (answers.length > 1 ? answers.shift()! : answers[0])())
  // One instance serves all tries of a row, as a later try may have to settle what an earlier one
  // left open.
  const payment = new Payment('qlb')
  for (const outcome of outcomes)
    expect(
      await payment.pay({ cost: 30 }, send).then(
        () => 'paid',
        () => 'failed',
      ),
    ).toBe(outcome)
  // The outcome alone would not reveal a second payment, so the sends are counted too.
  expect(send).toHaveBeenCalledTimes(sent)
})

test('What can be had depends on the purse, which is nobody else’s', async () => {
  const control = NibosMallControl.getInstance()
  const state = (stock: number, price: number) => control.getGoodSaleState(stock, price)
  expect([state(1, 999), state(0, 1)]).toEqual([NORMAL, SELLOUT])
  purses(50)
  await NibosMallModel.getInstance().reqUserWallet()
  // A price equal to the purse can still be paid, and an empty stock counts before a lack of
  // coins.
  expect([state(1, 50), state(1, 51), state(0, 51)]).toEqual([NORMAL, LACKMONEY, SELLOUT])
  forget()
  expect(NibosMallModel.getInstance().getUserWallet()).toBeUndefined()
})
