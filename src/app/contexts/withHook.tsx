import type { ComponentType } from 'react'

/** Lays what a hook returns over the props of a component. */
export const withHook =
  <Props extends object, Added extends object>(useAdded: (props: Props) => Added) =>
  (Component: ComponentType<Props & Added>) => {
    const WithHook = (props: Props) => <Component {...props} {...useAdded(props)} />
    WithHook.displayName = `withHook(${Component.displayName ?? Component.name})`
    return WithHook
  }
