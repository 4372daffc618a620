/*
 * Plays a download without loading anything: the list that the client asked for goes back to it
 * unchanged.
 */
import { hostPage } from '../host_page'

export default hostPage<{ res_list: { name: string }[] }>({
  title: 'Packages',
  about: 'The host downloads what a part of the client needs, such as the playground, and shows how far it is.',
  outcomes: ({ res_list }) => ({ 'All downloaded': [['downloadNotNecessaryResourceEnd', { res_list }]], Cancel: [] }),
})
