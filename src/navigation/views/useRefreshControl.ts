import { useState } from 'react'

/** The flag that a pull-to-refresh control shows while `refresh` runs. */
export const useRefreshControl = (refresh: () => Promise<unknown>): [refreshing: boolean, onRefresh: () => void] => {
  const [refreshing, setRefreshing] = useState(false)
  const settle = () => setRefreshing(false)
  const onRefresh = () => {
    setRefreshing(true)
    refresh().then(settle, settle)
  }
  return [refreshing, onRefresh]
}
