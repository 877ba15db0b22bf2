/*
 * Lays out session templates as a strip of cards on the dashboard, where a template can be viewed
 * or used. Loading, filtering and failure come from useSessionTemplateList; the component keeps no
 * state of its own and maps that result onto the wrapper, the filter sheet and the strip. Session
 * types and teams are looked up once here and handed to the cards.
 */
import { StyleSheet } from 'react-native'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { SessionTemplateCard } from '#/club/training/templates/SessionTemplateCard'
import { SessionTemplateFilters } from '#/club/training/templates/SessionTemplateFilters'
import type { SessionTemplateRecord } from '#/club/training/templates/templateRules'
import { useSessionTemplateList } from '#/club/training/templates/useSessionTemplateList'
import { translate } from '#/i18n/toolkit'
import { DashboardWidgetType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { CARD_GAP, CardStrip, CardStripPlaceholder } from '../CardStrip'
import { retrieveWidgetTitle } from '../retrieveWidgetTitle'
import { WidgetWrapper } from '../WidgetWrapper'

type Props = {
  onViewTemplate: (template: SessionTemplateRecord) => void
  onUseTemplate: (template: SessionTemplateRecord) => void
}

/** What the user can start a session from. */
export const SessionTemplateWidget = ({ onViewTemplate, onUseTemplate }: Props) => {
  const { teamsMap } = useSdk()
  const sessionTypesMap = useEventTypes((types) => types.sessionTypesMap)
  // The rest object keeps the flags, the filters and sessionTemplates, which is the set the filter
  // sheet works from. shownTemplates alone decides what the strip draws and whether the empty
  // message applies.
  const { shownTemplates, onGetSessionTemplates, ...list } = useSessionTemplateList()
  // The wrapper supplies the open state and the way to close, which is why this is a function and
  // not an element. It is handed over only while list.canFilter holds; otherwise the wrapper gets
  // undefined.
  const renderFilters = (isOpen: boolean, onClose: () => void) => (
    <SessionTemplateFilters
      isOpen={isOpen}
      onClose={onClose}
      templates={list.sessionTemplates}
      filters={list.filters}
      onChange={list.onFiltersChange}
    />
  )
  return (
    <WidgetWrapper
      type={DashboardWidgetType.SessionTemplate}
      loading={list.isLoading}
      renderLoading={<CardStripPlaceholder height={cardHeight} />}
      error={list.hasFailed}
      errorProps={{
        onReload: onGetSessionTemplates,
        widgetName: retrieveWidgetTitle(DashboardWidgetType.SessionTemplate),
      }}
      empty={shownTemplates.length === 0}
      renderEmpty={<EmptyComponent title={translate('template.no_template')} />}
      onPullToRefresh={onGetSessionTemplates}
      displayDotFilters={list.isFiltered}
      renderFilters={list.canFilter ? renderFilters : undefined}
    >
      <CardStrip
        data={shownTemplates}
        getKey={({ id }) => id}
        renderCard={(template) => (
          <SessionTemplateCard
            template={template}
            sessionTypesMap={sessionTypesMap}
            teamsMap={teamsMap}
            onPressCard={onViewTemplate}
            onPressUse={onUseTemplate}
            style={styles.card}
          />
        )}
      />
    </WidgetWrapper>
  )
}

/**
 * Used for the loading placeholder alone. The cards do not read it, so a change to their height
 * has to be repeated here by hand. It can stand below the component because it is read at render
 * time, after the module has run.
 */
const cardHeight = 155

const styles = StyleSheet.create({ card: { flex: 1, marginRight: CARD_GAP, marginBottom: 4 } })
