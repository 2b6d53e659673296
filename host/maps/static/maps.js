// Stands in for the part of Google Maps that the client uses. Shows an invented town everywhere.

/** The width of the whole world in px, at the only zoom of this map. */
const world = 256 * 2 ** 12

const pixelOf = ({ lat, lng }) => {
  const sine = Math.sin((lat * Math.PI) / 180)
  return {
    x: (lng / 360 + 0.5) * world,
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * world,
  }
}

const positionOf = ({ x, y }) => ({
  lat: (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / world))) * 180) / Math.PI,
  lng: (x / world - 0.5) * 360,
})

const block = 92
/** In radians. Real streets rarely run exactly north. */
const tilt = 0.09
const bend = (street, along) => street * block + 16 * Math.sin(along / 190 + street * 1.7)
/** A random number from 0 to 1, which is always the same for the same block. */
const chance = (column, row) => Math.abs((Math.sin(column * 12.9898 + row * 78.233) * 43758.5453) % 1)

const drawTown = (canvas, center) => {
  const { clientHeight: height, clientWidth: width } = canvas
  canvas.width = width * devicePixelRatio
  canvas.height = height * devicePixelRatio
  const pen = canvas.getContext('2d')
  pen.scale(devicePixelRatio, devicePixelRatio)
  pen.fillStyle = '#e9efed'
  pen.fillRect(0, 0, width, height)

  const across = center.x * Math.cos(tilt) + center.y * Math.sin(tilt)
  const down = center.y * Math.cos(tilt) - center.x * Math.sin(tilt)
  pen.translate(width / 2, height / 2)
  pen.rotate(tilt)
  pen.translate(-across, -down)
  const reach = Math.hypot(width, height) / 2 + 2 * block
  const eachStreet = (middle, draw) => {
    for (let street = Math.ceil((middle - reach) / block); street * block < middle + reach; street += 1)
      draw(street)
  }

  eachStreet(across, (column) =>
    eachStreet(down, (row) => {
      const kind = chance(column, row)
      if (kind > 0.1) return
      const [x, y] = [bend(column, row * block), bend(row, column * block)]
      pen.beginPath()
      if (kind < 0.02) pen.ellipse(x, y, 1.5 * block, block, 0.5, 0, 2 * Math.PI)
      else pen.rect(x, y, block, block)
      pen.fillStyle = kind < 0.02 ? '#cfe2ee' : '#d5e7d4'
      pen.fill()
    }),
  )
  const drawStreet = (street, middle, pointAt) => {
    pen.beginPath()
    for (let along = middle - reach; along < middle + reach; along += 16)
      pen.lineTo(...pointAt(along, bend(street, along)))
    pen.lineWidth = street % 4 === 0 ? 14 : 6
    pen.stroke()
  }
  pen.strokeStyle = '#fff'
  eachStreet(across, (street) => drawStreet(street, down, (along, aside) => [aside, along]))
  eachStreet(down, (street) => drawStreet(street, across, (along, aside) => [along, aside]))
}

const steps = { ArrowLeft: [-1, 0], ArrowRight: [1, 0], ArrowUp: [0, -1], ArrowDown: [0, 1] }

class TownMap extends EventTarget {
  #canvas = document.createElement('canvas')
  #center
  #markers = new Set()

  constructor(element, { center }) {
    super()
    const surface = document.createElement('div')
    surface.tabIndex = 0
    surface.role = 'region'
    surface.ariaLabel = 'Map'
    Object.assign(surface.style, {
      position: 'relative',
      height: '100%',
      overflow: 'hidden',
      cursor: 'grab',
      touchAction: 'none',
    })
    Object.assign(this.#canvas.style, { display: 'block', width: '100%', height: '100%' })
    surface.append(this.#canvas)
    element.replaceChildren(surface)
    this.surface = surface
    this.#center = pixelOf(center)

    surface.addEventListener('pointermove', ({ buttons, movementX, movementY, pointerId }) => {
      if (buttons !== 1) return
      surface.setPointerCapture(pointerId)
      this.#moveBy(-movementX, -movementY)
    })
    surface.addEventListener('keydown', (event) => {
      const step = steps[event.key]
      if (!step) return
      event.preventDefault()
      this.#moveBy(step[0] * 80, step[1] * 80)
    })
    new ResizeObserver(() => this.#draw()).observe(surface)
  }

  getCenter() {
    const { lat, lng } = positionOf(this.#center)
    return { lat: () => lat, lng: () => lng }
  }

  setCenter(position) {
    this.#center = pixelOf(position)
    this.#draw()
    this.dispatchEvent(new Event('center_changed'))
  }

  addListener(name, listener) {
    this.addEventListener(name, listener)
    return { remove: () => this.removeEventListener(name, listener) }
  }

  add(marker) {
    this.#markers.add(marker)
    this.surface.append(marker.element)
    this.#place(marker)
  }

  delete(marker) {
    this.#markers.delete(marker)
    marker.element.remove()
  }

  #moveBy(x, y) {
    this.setCenter(positionOf({ x: this.#center.x + x, y: this.#center.y + y }))
  }

  #place({ element, position }) {
    const { x, y } = pixelOf(position)
    element.style.left = `calc(50% + ${x - this.#center.x}px)`
    element.style.top = `calc(50% + ${y - this.#center.y}px)`
  }

  #draw() {
    drawTown(this.#canvas, this.#center)
    for (const marker of this.#markers) this.#place(marker)
  }
}

class Marker {
  #map = null

  constructor({ icon, map, position, title, zIndex = 0 }) {
    this.position = position
    this.element = Object.assign(document.createElement('img'), {
      alt: title,
      draggable: false,
      src: icon,
      title,
    })
    Object.assign(this.element.style, {
      position: 'absolute',
      translate: '-50% -100%',
      cursor: 'pointer',
      zIndex,
    })
    this.setMap(map)
  }

  setMap(map) {
    this.#map?.delete(this)
    this.#map = map
    map?.add(this)
  }

  addListener(name, listener) {
    this.element.addEventListener(name, listener)
  }
}

globalThis.google = { maps: { Map: TownMap, Marker } }
globalThis.onMapsReady()
