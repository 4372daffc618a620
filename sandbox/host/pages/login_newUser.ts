/*
 * Plays the form about a new child with two ready answers, a way to sign out and one to close it
 * without a message.
 */
import { hostPage, type Message } from '../host_page'

/**
 * The service is told before the client hears of the success.
 */
const told = (name: string, englishNickName: string, attendClass: number, birthday: string): Message[] => [
  ['/host/child/told', { name, englishNickName, attendClass, birthday }],
  ['login_newUserSuccess'],
]

export default hostPage({
  title: 'About a new child',
  about: 'After the first sign-in the host asks for the child’s name, birthday and grade.',
  outcomes: () => ({
    'All filled in': told('安安', 'Annie', 2, '2021-06-01'),
    'In second grade': told('小宇', 'Leo', 5, '2018-06-01'),
    'Sign out': [['login_logoutSuccess']],
    'Closed unanswered': [],
  }),
})
