/*
 * Lists the account's competitions and offers to view, edit or delete the one that is pressed. The
 * data, paging and status come from the shared store, while the pressed competition is kept here.
 * Viewing and editing leave through the two navigation callbacks; deleting goes to the store's
 * provider, which asks before anything is sent.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { AccountCompetition } from '#/api/services/clubDatabase'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Chip } from '#/ui/components/Chip'
import { Skeleton } from '#/ui/components/Skeleton'
import { SlideActions } from '#/ui/components/SlideActions'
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
  // Governs the create button alone; without the feature the list view gets null instead of a
  // button.
  const mayCreate = useSdk().featureAccess.feature.scouting
  // Doubles as the open state of the slide menu: a competition opens it, null closes it.
  const [chosen, setChosen] = useState<AccountCompetition | null>(null)
  // What is left in pages is spread onto the list view, so the selector renames the store's fields
  // to that view's props, such as competitions to data.
  const { isFiltered, onConfirmDeleteCompetition, ...pages } = useAccountCompetitions((store) => ({
    isFiltered: hasActiveAccountCompetitionsFilters(store.filters),
    onConfirmDeleteCompetition: store.onConfirmDeleteCompetition,
    data: store.competitions,
    page: store.page,
    totalPage: store.totalPage,
    totalEntries: store.totalEntries,
    isLoading: Boolean(store.loadingMap.onSearchCompetitions),
    hasFailed: Boolean(store.errorMap.onSearchCompetitions),
    onSearch: store.onSearchCompetitions,
  }))
  // These decide on the count above the list. It is left out after a failure and at zero entries,
  // so an empty result shows the empty title without a count of 0.
  const { totalEntries, isLoading, hasFailed } = pages
  return (
    <>
      <AccountCompetitionsListView
        {...pages}
        hasSpinner
        header={<AccountCompetitionsHeader />}
        emptyTitle={translate(`account_data.competition.${isFiltered ? 'empty_list_filtered' : 'empty_list'}`)}
        create={
          mayCreate
            ? {
                id: 'create-competition',
                text: translate('account_data.competition.create'),
                // Called without an argument, because an id here would open the wizard on an
                // existing competition.
                action: () => onNavigateToCompetitionCrud(),
              }
            : null
        }
        onPressCompetition={setChosen}
        ListHeaderComponent={
          hasFailed || totalEntries === 0 ? null : <Count isLoading={isLoading} count={totalEntries} />
        }
      />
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
              // The name goes along as the label for the page that opens.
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
              // Hands over the whole competition and not just its id, since the question uses its
              // name as the title.
              action: () => onConfirmDeleteCompetition(chosen),
            },
          ]
        }
      />
    </>
  )
}

/**
 * The skeleton stands in while a further page loads. A new search sets the total to 0 beforehand,
 * and the list then leaves this out altogether.
 */
const Count = ({ isLoading, count }: { isLoading: boolean; count: number }) =>
  isLoading ? (
    <Skeleton width={75} height={15} style={styles.count} />
  ) : (
    <Chip size="xs" style={styles.count}>
      {translate('x_competitions', { count })}
    </Chip>
  )

const styles = StyleSheet.create({
  count: { alignSelf: 'flex-start', margin: THEME_SPACING },
})
