import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { AccountCompetition } from '#/club/competitions/competitionRecords'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { CardPlaceholders } from '#/ui/components/CardPlaceholders'
import { Chip } from '#/ui/components/Chip'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { SlideActions } from '#/ui/components/SlideActions'
import { SpeedDial } from '#/ui/components/SpeedDial'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useAccountCompetitions } from './AccountCompetitionsContext'
import { AccountCompetitionsHeader } from './AccountCompetitionsHeader'
import { AccountCompetitionsListView } from './AccountCompetitionsListView'
import { hasActiveAccountCompetitionsFilters } from './competitionFilters'

type Props = {
  onNavigateToCompetition: (competitionId: string, label: string) => void
  /** Without an id a new one is created. */
  onNavigateToCompetitionCrud: (competitionId?: string) => void
}

export const AccountCompetitionsList = ({ onNavigateToCompetition, onNavigateToCompetitionCrud }: Props) => {
  const mayCreate = useSdk().featureAccess.feature.scouting
  const [chosen, setChosen] = useState<AccountCompetition | null>(null)
  const store = useAccountCompetitions((value) => ({
    competitions: value.competitions,
    page: value.page,
    totalPage: value.totalPage,
    totalEntries: value.totalEntries,
    isFiltered: hasActiveAccountCompetitionsFilters(value.filters),
    isLoading: Boolean(value.loadingMap.onSearchCompetitions),
    hasFailed: Boolean(value.errorMap.onSearchCompetitions),
    onSearchCompetitions: value.onSearchCompetitions,
    onConfirmDeleteCompetition: value.onConfirmDeleteCompetition,
  }))
  const { competitions, page, totalPage, totalEntries, isLoading, hasFailed, onSearchCompetitions } = store
  const hasNothing = competitions.length === 0 && page === 0 && totalEntries === 0
  const errorProps = {
    message: translate('errors.get'),
    onReload: () => onSearchCompetitions(competitions.length > 0 ? page + 1 : undefined),
  }
  const create = () => onNavigateToCompetitionCrud()
  const createLabel = translate('account_data.competition.create')

  return (
    <ViewWrapper
      disabledPadding
      isLoading={isLoading && hasNothing}
      showError={hasFailed && hasNothing}
      errorProps={errorProps}
    >
      <AccountCompetitionsHeader />
      <AccountCompetitionsListView
        competitions={competitions}
        onPressCompetition={setChosen}
        onRefresh={onSearchCompetitions}
        onEndReached={() => {
          // After a failure the error card, which moves the end of the list, waits for the person.
          if (!isLoading && !hasFailed && page + 1 < totalPage) onSearchCompetitions(page + 1)
        }}
        ListHeaderComponent={
          hasFailed || totalEntries === 0 ? null : <Count isLoading={isLoading} count={totalEntries} />
        }
        ListEmptyComponent={
          isLoading || hasFailed ? null : (
            <EmptyComponent
              title={translate(`account_data.competition.${store.isFiltered ? 'empty_list_filtered' : 'empty_list'}`)}
            >
              {mayCreate && (
                <Button borderRadius="full" onPress={create}>
                  {createLabel}
                </Button>
              )}
            </EmptyComponent>
          )
        }
        ListFooterComponent={isLoading ? <CardPlaceholders /> : hasFailed ? <ErrorComponent {...errorProps} /> : null}
      />
      {mayCreate && (
        <SpeedDial
          noMenuIfOneOption
          options={[{ id: 'create-competition', text: createLabel, iconName: 'plus', action: create }]}
        />
      )}
      <SlideActions
        isOpen={chosen !== null}
        onClose={() => setChosen(null)}
        title={chosen?.name}
        options={
          chosen && [
            {
              id: 'view-competition',
              text: translate('view'),
              iconName: 'eye',
              action: () => onNavigateToCompetition(chosen.id, chosen.name),
            },
            {
              id: 'edit-competition',
              text: translate('edit'),
              iconName: 'pencil',
              action: () => onNavigateToCompetitionCrud(chosen.id),
            },
            {
              id: 'delete-competition',
              text: translate('delete'),
              iconName: 'delete',
              action: () => store.onConfirmDeleteCompetition(chosen),
            },
          ]
        }
      />
    </ViewWrapper>
  )
}

const Count = ({ isLoading, count }: { isLoading: boolean; count: number }) =>
  isLoading ? (
    <Skeleton width={75} height={15} style={styles.count} />
  ) : (
    <Chip size="xs" style={styles.count}>
      {translate('x_competitions', { count })}
    </Chip>
  )

const styles = StyleSheet.create({ count: { alignSelf: 'flex-start', margin: THEME_SPACING } })
