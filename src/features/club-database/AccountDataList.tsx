import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { Button } from '#/ui/components/Button'
import { CardPlaceholders } from '#/ui/components/CardPlaceholders'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { RecyclerList, type RecyclerListProps } from '#/ui/components/RecyclerList'
import { SpeedDial } from '#/ui/components/SpeedDial'
import { useTabletBreakpoint } from '#/ui/components/useBreakpoint'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { THEME_SPACING } from '#/ui/theme/spacing'

export type AccountDataListProps<Item> = Pick<
  RecyclerListProps<Item>,
  'renderItem' | 'keyExtractor' | 'ListHeaderComponent'
> & {
  data: Item[]
  /** The last one loaded, from 0. */
  page: number
  totalPage: number
  totalEntries: number
  isLoading: boolean
  hasFailed: boolean
  /** Without a page the list begins anew. */
  onSearch: (page?: number) => Promise<unknown>
  /** The first page is awaited with a spinner alone. */
  hasSpinner?: boolean
  header: ReactNode
  emptyTitle: string
  /** None if the user may not create anything. */
  create: { id: string; text: string; iconName?: string; action: () => void } | null
}

/** What the account has entered, page by page. On a tablet two side by side. */
export const AccountDataList = <Item,>(props: AccountDataListProps<Item>) => {
  const { data, page, totalPage, isLoading, hasFailed, onSearch, create } = props
  const columns = useTabletBreakpoint() ? 2 : 1
  const [refreshing, refresh] = useRefreshControl(() => onSearch())
  const hasNothing = data.length === 0 && page === 0 && props.totalEntries === 0
  const errorProps = {
    message: translate('errors.get'),
    onReload: () => onSearch(data.length > 0 ? page + 1 : undefined),
  }
  return (
    <ViewWrapper
      disabledPadding
      isLoading={props.hasSpinner && isLoading && hasNothing}
      showError={hasFailed && hasNothing}
      errorProps={errorProps}
    >
      {props.header}
      <RecyclerList
        data={data}
        numColumns={columns}
        keyExtractor={props.keyExtractor}
        renderItem={props.renderItem}
        contentContainerStyle={styles.list}
        refreshing={refreshing}
        onRefresh={refresh}
        onEndReachedThreshold={0.1}
        onEndReached={() => {
          // After a failure the error card, which moves the end of the list, waits for the person.
          if (!isLoading && !hasFailed && page + 1 < totalPage) onSearch(page + 1)
        }}
        ListHeaderComponent={props.ListHeaderComponent}
        ListEmptyComponent={
          isLoading || hasFailed ? null : (
            <EmptyComponent title={props.emptyTitle}>
              {create && (
                <Button borderRadius="full" startIconName={create.iconName} onPress={create.action}>
                  {create.text}
                </Button>
              )}
            </EmptyComponent>
          )
        }
        ListFooterComponent={isLoading ? <CardPlaceholders /> : hasFailed ? <ErrorComponent {...errorProps} /> : null}
      />
      {create && <SpeedDial noMenuIfOneOption options={[{ ...create, iconName: 'plus' }]} />}
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({
  /** The last card can be scrolled above the round button. */
  list: { padding: THEME_SPACING, paddingBottom: 80 },
})
