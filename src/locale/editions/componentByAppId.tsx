import { type ComponentType, useContext } from 'react'
import { MetadataContext } from '../../app/contexts/contexts'

/** A component that draws the running edition's entry of a table, or else the fallback. */
export const componentByAppId = <Props extends object>(
  components: Readonly<Record<number, ComponentType<Props>>>,
  Fallback: ComponentType<Props>,
) =>
  function ComponentByAppId(props: Props) {
    const { appId } = useContext(MetadataContext)
    const Component = components[appId] ?? Fallback
    return <Component {...props} />
  }
