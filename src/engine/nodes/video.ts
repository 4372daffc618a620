import { Component } from '../component'
import { loader } from '../loader/loader'
import { stage } from '../stage'

/**
 * A film that covers the stage, as long as the node that it is attached to is on it. It goes away by itself when it
 * has ended or can't be played, so that nobody is left before a dead picture.
 */
export class Video extends Component {
  /** Path or web address. */
  address = ''
  /** Whether it shows the browser's own buttons. */
  controls = false
  autoplay = false
  private film: HTMLVideoElement | undefined

  protected override enable() {
    const film = document.createElement('video')
    this.film = film
    film.style.cssText = 'position:absolute;left:0;top:0;width:100%;height:100%;background:#000'
    film.controls = this.controls
    // Phones would open a player of their own over everything.
    film.playsInline = true
    film.setAttribute('webkit-playsinline', '')
    film.onended = film.onerror = () => this.destroy()
    film.src = loader.url(this.address)
    stage.surface.append(film)
    // Where films may not begin by themselves, there must be a button to begin them.
    if (this.autoplay) film.play().catch(() => (film.controls = true))
  }

  protected override disable() {
    const { film } = this
    if (!film) return
    this.film = undefined
    film.onended = film.onerror = null
    film.pause()
    // Only this ends its download.
    film.removeAttribute('src')
    film.load()
    film.remove()
  }
}
