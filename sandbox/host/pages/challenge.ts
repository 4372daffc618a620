/*
 * Offers fixed results for the pages of a challenge: a result is told to the service with its
 * number of right answers, and then `upgrade_return` brings the client back.
 */
import { hostPage, hostPages, type Message } from '../host_page'

interface Params {
  playId?: number
}

/** `backCode` 0 leads to the ranking. */
const back = (backCode: number): Message[] => [['upgrade_return', { backCode }]]
const done = ({ playId }: Params, right: number): Message[] => [['/host/challenge/done', { playId, right }], ...back(1)]

const questions = (title: string) =>
  hostPage<Params>({
    title,
    about: 'Ten questions for those who will start school.',
    // The ranking keeps only the first message of `done`, the result with 10 right, and puts
    // `backCode` 0 in place of the 1.
    outcomes: (params) => ({
      'All right': done(params, 10),
      'Seven right': done(params, 7),
      'To the ranking': [...done(params, 10).slice(0, 1), ...back(0)],
      'Broken off': [['requestOpenViewResult']],
    }),
  })

export default hostPages({
  open_upgrade_challenge: questions('Challenge'),
  upgrade_challenge_wrong: questions('Wrong answers once more'),
  upgrade_detail: hostPage({ title: 'Answer', about: 'One question, explained.', outcomes: () => ({ Back: [] }) }),
})
