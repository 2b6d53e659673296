import type { ComponentType } from 'react'

/** Lays what a hook returns over the props of a component, for one that can't call the hook by itself. */
export const withHook =
  <Added extends object>(useAdded: () => Added) =>
  <Props extends object>(Component: ComponentType<Props & Added>) => {
    const WithHook = (props: Props) => <Component {...props} {...useAdded()} />
    WithHook.displayName = `withHook(${Component.displayName ?? Component.name})`
    return WithHook
  }
