/** After that the user may rather go another way. */
const patience = 15_000

/**
 * Loads the script of an outside service with its first use; `serviceOf` finds what it has brought. A script that is late
 * still counts for the next try; one that failed is asked for again.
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
