/** Messages between the client and its host. Those that the client sends reach its own listeners as well. */
export const message = {
  /** A line of the log: {tag?, time, message, type}. */
  H52NT_LOG: 'action_log',
  /** Something that the host asked for failed: {code, msg, action, param}. */
  H52NT_FAILED: 'action_failed',
  /** The host closes the client: {returnToMain}, 1 to close the pages first. */
  NT2H5_SHUTDOWN_UI: 'action_shutdown_h5_ui',
  H52NT_SHOUDOWN_UI_SUC: 'action_shutdown_h5_ui_success',
  /** The host covers the client. */
  NT2H5_HIDE_UI: 'action_hide_ui',
  H52NT_HIDE_UI_SUCCESS: 'action_hide_ui_success',
  NT2H5_SHOW_UI: 'action_show_ui',
  H52NT_SHOW_UI_SUCCESS: 'action_show_ui_success',
  /** A page's first content stands, so that the host can lift its cover. */
  H52NT_PAGE_PREPARED: 'action_page_prepared',
  /** The host wants a page: {module, page, param}. */
  NT2H5_OPEN_VIEW: 'action_open_view',
  H52NT_OPEN_VIEW_SUCCESS: 'action_open_view_success',
  /** A page of the host closed, the client's top page is seen again. */
  NT2H5_FLUSH_TOP_UI: 'action_flush_top_ui',
  H52NT_FLUSH_TOP_UI_SUCCESS: 'action_flush_top_ui_success',
  /** Back to the first page. */
  NT2H5_RETURN_TO_MAIN: 'action_return_to_main',
  H52NT_RETURN_TO_MAIN_SUCCESS: 'action_return_to_main_success',
  /** The login has expired; carries the request that found out. */
  EVENT_COOKIE_OUTDATA: 'event_cookie_outdata',
  /** A request failed for want of a network; carries the text of the error. */
  EVENT_NETWORK_ERROR: 'event_network_error',
} as const
