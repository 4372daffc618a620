/** Plays the skeletons of the contact sheet with plain elements, each clip over and over. */
function player(holder, path) {
  // Textures are named relative to the file, so 'a/b/toy.sk' gives 'a/b/'. Without a slash,
  // lastIndexOf gives -1 and the folder is empty.
  const folder = path.slice(0, path.lastIndexOf('/') + 1)
  fetch(path)
    .then((response) => response.json())
    .then((file) => {
      // Keeps the order of the file, which pose relies on: a parent has to come before its
      // children.
      const parts = new Map()
      const skin = Object.values(file.skins)[0]
      const root = document.createElement('i')
      holder.append(root)
      // Nested elements turn with their parents, but would be drawn in the order of the tree: so all lie side by side.
      for (const part of file.parts) {
        const node = document.createElement('i')
        const picture = skin[part.name]
        if (picture) {
          const [x, y, width, height] = picture.frame
          const face = document.createElement('b')
          // The negative offset brings the frame's corner in the texture to the corner of the
          // element. Scaling starts from that corner too, just as boxOf reckons.
          face.style.cssText = `left:${picture.x}px;top:${picture.y}px;width:${width}px;height:${height}px;background:url(${folder}${file.textures[picture.texture]}) ${-x}px ${-y}px;transform-origin:0 0;transform:scale(${picture.scale ?? 1})`
          node.append(face)
        }
        root.append(node)
        const box = picture && boxOf(picture)
        parts.set(part.name, { part, node, box })
      }
      const choice = document.createElement('select')
      choice.append(...file.clips.map((clip) => new Option(clip.name)))
      choice.value = holder.dataset.clip ?? file.clips[0]?.name
      holder.append(choice)
      const clip = () => file.clips.find(({ name }) => name === choice.value)
      // Poses first, because fitting reads the matrices and alphas that pose leaves on the nodes.
      // The middle of the clip sets the zoom once per choice, so the view holds still while the
      // clip runs.
      const frame = () => {
        pose(parts, clip(), (clip()?.length ?? 0) / 2)
        root.style.transform = fitting(parts, holder)
      }
      choice.onchange = frame
      frame()
      const draw = (now) => {
        const length = clip()?.length ?? 1
        // data-at freezes the clip at a share of its length: 0.5 of 2000 is 1000. Even '0' freezes
        // it, as a string that isn't empty is truthy.
        pose(parts, clip(), holder.dataset.at ? Number(holder.dataset.at) * length : now % length)
        requestAnimationFrame(draw)
      }
      requestAnimationFrame(draw)
    })
}

function boxOf({ x, y, scale = 1, frame: [, , width, height] }) {
  const [right, bottom] = [x + width * scale, y + height * scale]
  return [
    [x, y],
    [right, y],
    [x, bottom],
    [right, bottom],
  ]
}

function pose(parts, clip, time) {
  for (const { part, node } of parts.values()) {
    const track = (property) => clip?.tracks.find((own) => own.part === part.name && own.property === property)
    // A key wins over the part's own value, and that over the default; ?? lets a 0 stand.
    const value = (property, rest) => at(track(property), time) ?? part[property] ?? rest
    const own = new DOMMatrix()
      .translate(value('x', 0), value('y', 0))
      .rotate(value('rotation', 0))
      .scale(value('scaleX', 1), value('scaleY', 1))
    const parent = parts.get(part.parent)?.node
    node.matrix = parent ? parent.matrix.multiply(own) : own
    // The nodes are siblings, so CSS hands no opacity down and the parent's has to be multiplied
    // in here.
    node.alpha = value('alpha', 1) * (parent ? parent.alpha : 1)
    node.style.transform = node.matrix.toString()
    node.style.opacity = node.alpha
  }
}

/** Shows all that can be seen now, a little smaller than the holder. */
function fitting(parts, holder) {
  const corners = [...parts.values()].flatMap(({ node, box }) =>
    box && node.alpha > 0 ? box.map(([x, y]) => node.matrix.transformPoint({ x, y })) : [],
  )
  if (!corners.length) return 'scale(0.1)'
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)]
  const [left, top, right, bottom] = [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)]
  const scale = 0.75 * Math.min(holder.clientWidth / (right - left), holder.clientHeight / (bottom - top))
  const [x, y] = [
    holder.clientWidth / 2 - ((left + right) / 2) * scale,
    holder.clientHeight / 2 - ((top + bottom) / 2) * scale,
  ]
  return `translate(${x}px, ${y}px) scale(${scale})`
}

function at(track, time) {
  if (!track) return undefined
  // Keys must be sorted by time. The key before the one found is never later than time, so to -
  // from stays above 0. Halfway from 0 to 10 gives 5; a quarter of the way gives 2.5, or about
  // 1.56 when smooth.
  const next = track.keys.findIndex(([when]) => when > time)
  if (next === 0) return track.keys[0][1]
  if (next < 0) return track.keys.at(-1)[1]
  const [from, a, ease] = track.keys[next - 1]
  const [to, b] = track.keys[next]
  const t = (time - from) / (to - from)
  return a + (b - a) * (ease === 'jump' ? 0 : ease === 'smooth' ? t * t * (3 - 2 * t) : t)
}

for (const holder of document.querySelectorAll('[data-sk]')) player(holder, holder.dataset.sk)
