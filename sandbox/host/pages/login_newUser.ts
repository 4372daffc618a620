import { hostPage } from '../host_page'

export default hostPage({
  title: 'About a new child',
  about: 'After the first sign-in the host asks for the child’s name, birthday and grade.',
  outcomes: () => ({
    'All filled in': [['login_newUserSuccess']],
    'Sign out': [['login_logoutSuccess']],
  }),
})
