/*
 * Shows the templates of one kind as cards, with a filter bar above and a filter panel on top.
 * `useSessionTemplateList` holds the data and the filters: the panel reports changes to it, and
 * the templates to show come back from it. Viewing and using a template are left to the caller, so
 * the same list can serve different screens.
 */
import { StyleSheet, View } from 'react-native'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { SessionTemplateCard } from '#/club/training/templates/SessionTemplateCard'
import { SessionTemplateFilters } from '#/club/training/templates/SessionTemplateFilters'
import type { TemplateKind } from '#/club/training/templates/sessionTemplateListStore'
import type { SessionTemplateRecord } from '#/club/training/templates/templateRules'
import { useSessionTemplateList } from '#/club/training/templates/useSessionTemplateList'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { VirtualList } from '#/ui/components/VirtualList'
import { FLEX1, SB_ROW } from '#/ui/theme/layout'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'

type Props = {
  type?: TemplateKind
  /** The one that is in use. */
  selectedTemplateId?: string | null
  onViewTemplate: (template: SessionTemplateRecord) => void
  onUseTemplate: (template: SessionTemplateRecord) => void
}

export const SessionTemplateList = ({ type, selectedTemplateId, onViewTemplate, onUseTemplate }: Props) => {
  const { teamsMap } = useSdk()
  const sessionTypesMap = useEventTypes((types) => types.sessionTypesMap)
  // `shownTemplates` feeds both the cards and the count in the bar, so the two agree. The panel
  // gets `sessionTemplates` instead.
  const { shownTemplates, onGetSessionTemplates, ...list } = useSessionTemplateList(type)
  // The last of the hooks, all of which stand above the early returns so that they also run while
  // loading or after a failure.
  const [isFiltersOpen, openFilters, closeFilters] = useShowHideModal()

  // Checked before the failure, so the skeletons take precedence over an error while a request
  // runs. They replace the bar and the panel as well.
  if (list.isLoading) {
    return (
      <View style={styles.list}>
        <Skeleton height={cardHeight} />
        <Skeleton height={cardHeight} />
      </View>
    )
  }
  // The retry calls the same action as pulling down the list.
  if (list.hasFailed) return <ErrorComponent onReload={onGetSessionTemplates} style={styles.error} />
  return (
    <View style={FLEX1}>
      {list.canFilter && (
        <HeaderNavigationCard disabledPadding style={SB_ROW}>
          <Button variant="ghost" endIconName="filter-variant" displayDot={list.isFiltered} onPress={openFilters}>
            {translate('filters')}
          </Button>
          <Typography sub marginRight={CARD_PADDING}>
            {translate('template.template_count', { count: shownTemplates.length })}
          </Typography>
        </HeaderNavigationCard>
      )}
      <VirtualList
        data={shownTemplates}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <SessionTemplateCard
            template={item}
            sessionTypesMap={sessionTypesMap}
            teamsMap={teamsMap}
            selected={item.id === selectedTemplateId}
            onPressCard={onViewTemplate}
            onPressUse={onUseTemplate}
          />
        )}
        ListEmptyComponent={<EmptyComponent title={translate('template.no_template')} />}
        contentContainerStyle={styles.list}
        onRefresh={onGetSessionTemplates}
      />
      <SessionTemplateFilters
        isOpen={isFiltersOpen}
        onClose={closeFilters}
        templates={list.sessionTemplates}
        filters={list.filters}
        onChange={list.onFiltersChange}
      />
    </View>
  )
}

/**
 * Used by the skeletons only; the real cards aren't given a height. It can stand below the
 * component because it is read at render time, when the module has been evaluated.
 */
const cardHeight = 155

const styles = StyleSheet.create({
  list: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  error: { margin: VIEW_SPACING },
})
