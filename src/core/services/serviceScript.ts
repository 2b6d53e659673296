/** In ms. A script that takes longer counts as failed, so that the user can do without it. */
const patience = 15_000

/**
 * Loads the script of an outside service when it is first used. `serviceOf` returns what the script has defined. If a
 * script arrives late, the next try uses it. If it has failed, the next try loads it again.
 */
export const serviceScript = <Service>(
  name: string,
  serviceOf: () => Service | undefined | Promise<Service | undefined>,
) => {
  let loading: Promise<Service> | undefined

  const load = async (address: string) => {
    const script = document.createElement('script')
    script.src = address
    await new Promise((resolve, reject) => {
      script.onload = resolve
      script.onerror = () => reject(new Error(`The script of ${name} did not load.`))
      document.head.append(script)
    })
    const service = await serviceOf()
    if (!service) throw new Error(`The script of ${name} is not what it should be.`)
    return service
  }

  return (address: string) =>
    new Promise<Service>((resolve, reject) => {
      loading ??= load(address).catch((error) => {
        loading = undefined
        throw error
      })
      loading.then(resolve, reject)
      setTimeout(() => reject(new Error(`The script of ${name} is late.`)), patience)
    })
}
