// Which taxonomy groups an exercise carries, and the cards of its sheet, by sport, product and organisation.

export type ExerciseConfigValues = { taxoGroupIds: string[]; consultationMainOrder: string[][] }
/**
 * What one product shows for a sport, with optional exceptions for single organisations. Its
 * values replace those of the sport as a whole; getExerciseConfig merges nothing between levels.
 * An entry must therefore repeat every group and card it wants to keep, as the 'pro' entries do:
 * each lists the same taxoGroupIds as its sport and differs only in consultationMainOrder.
 */
type ProductEntry = {
  /**
   * The field is required, so a product without values of its own has to say null. That null gives
   * way to the sport's values only when no organisation is asked for. For omnisports and
   * 'classic', the organisation 'amitrel' finds its own values, while any unlisted organisation
   * ends at this null and gets no configuration.
   */
  values: ExerciseConfigValues | null
  /**
   * Looked up only inside the product that holds it. Football lists 'xrf' under 'classic', so
   * asking for 'pro' with 'xrf' finds no organisation and returns the values of 'pro'. An
   * organisation's entry also replaces the product's lists entirely: 'rurivizova' carries its
   * seven groups and none of the 'keyword' or 'xrf-level' groups of 'classic'. If an entry holds
   * null, the product's values are used.
   */
  organizations?: Record<string, { values: ExerciseConfigValues | null }>
}
/**
 * Values at this level serve a request without a product and one for a product not listed below.
 * Basketball has no products at all, so every product gets the same configuration. Null means that
 * the sport has nothing general to offer: health_sport answers only for 'movira', and omnisports
 * only for 'amitrel' within 'classic'. Other combinations of these two sports give null, which
 * getGroupedTaxonomies turns into an empty object.
 */
type SportEntry = { values: ExerciseConfigValues | null; products?: Record<string, ProductEntry> }

/**
 * Shared by the sports that carry these groups, and by getInitialTaxoGroupIds for its pro case. A
 * key added or removed here changes both the groups and the cards of those sports, because each
 * spreads the array into taxoGroupIds and again into a card of its own. The spread copies the
 * strings, so no configuration holds this array itself. It must stay above configBySport, whose
 * initialiser reads it while the module loads; a const read before its declaration throws.
 */
export const athleticDetailsTaxoKeys = ['xrf-body-zone', 'xrf-muscle-chain', 'xrf-limb', 'xrf-targeted-muscular-group']

/**
 * Keys must equal the sport, product and organisation ids that callers pass, since the lookup is
 * exact and case-sensitive and a misspelt key silently falls back. In consultationMainOrder each
 * inner array is one card, and order matters in both dimensions. Cards mix taxonomy group ids with
 * other names such as 'playerCount' or 'duration', whereas taxoGroupIds also decides which keys
 * getGroupedTaxonomies returns, in that order. getExerciseConfig hands out these very objects, not
 * copies, so a caller that sorted or pushed to a list would change it for everyone after.
 */
export const configBySport: Record<string, SportEntry> = {
  equitation: {
    values: {
      taxoGroupIds: ['xre-public', 'xre-fond', 'xre-niv', 'xre-dis'],
      consultationMainOrder: [
        ['xre-dis', 'xre-fond', 'xre-niv'],
        ['playerCount', 'xre-public'],
        ['material', 'dimensions', 'duration', 'repetitionCount'],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: ['xre-public', 'xre-fond', 'xre-niv', 'xre-dis'],
          consultationMainOrder: [
            ['xre-dis', 'xre-fond', 'xre-niv'],
            ['playerCount', 'xre-public'],
            ['material', 'dimensions', 'duration', 'repetitionCount', 'seriesCount', 'load'],
          ],
        },
      },
    },
  },
  basketball: {
    values: { taxoGroupIds: [...athleticDetailsTaxoKeys], consultationMainOrder: [[...athleticDetailsTaxoKeys]] },
  },
  baseball: {
    values: {
      taxoGroupIds: [
        'xrbs-theme',
        'xrbs-practice',
        'xrbs-age-group',
        'xrbs-level',
        'xrbs-context',
        ...athleticDetailsTaxoKeys,
      ],
      consultationMainOrder: [
        ['xrbs-theme', 'xrbs-practice', 'xrbs-context'],
        [...athleticDetailsTaxoKeys],
        ['playerCount', 'xrbs-age-group', 'xrbs-level'],
        ['material', 'duration'],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: [
            'xrbs-theme',
            'xrbs-practice',
            'xrbs-age-group',
            'xrbs-level',
            'xrbs-context',
            ...athleticDetailsTaxoKeys,
          ],
          consultationMainOrder: [
            ['xrbs-theme', 'xrbs-practice', 'xrbs-context'],
            [...athleticDetailsTaxoKeys],
            ['playerCount', 'xrbs-age-group', 'xrbs-level'],
            ['material', 'duration', 'repetitionCount', 'seriesCount', 'load'],
          ],
        },
      },
    },
  },
  escrime: {
    values: {
      taxoGroupIds: [
        'xrescrime-theme',
        'xrescrime-practice',
        'xrescrime-sub-practice',
        'xrescrime-age-group',
        'xrescrime-level',
        'exercice_intensity',
        ...athleticDetailsTaxoKeys,
      ],
      consultationMainOrder: [
        ['xrescrime-theme', 'xrescrime-practice', 'xrescrime-sub-practice'],
        [...athleticDetailsTaxoKeys],
        ['playerCount', 'xrescrime-age-group', 'xrescrime-level'],
        [
          'material',
          'duration',
          'empty',
          'repetitionCount',
          'seriesCount',
          'exercice_intensity',
          'seriesRecoveryDuration',
          'effortRecoveryTime',
          'recoveryNature',
        ],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: [
            'xrescrime-theme',
            'xrescrime-practice',
            'xrescrime-sub-practice',
            'xrescrime-age-group',
            'xrescrime-level',
            'exercice_intensity',
            ...athleticDetailsTaxoKeys,
          ],
          consultationMainOrder: [
            ['xrescrime-theme', 'xrescrime-practice', 'xrescrime-sub-practice'],
            [...athleticDetailsTaxoKeys],
            ['playerCount', 'xrescrime-age-group', 'xrescrime-level'],
            [
              'material',
              'duration',
              'empty',
              'repetitionCount',
              'seriesCount',
              'load',
              'exercice_intensity',
              'seriesRecoveryDuration',
              'effortRecoveryTime',
              'recoveryNature',
            ],
          ],
        },
      },
    },
  },
  surf: {
    values: {
      taxoGroupIds: [
        'xrsurf-main',
        'xrsurf-secondary',
        'xrsurf-age-range',
        'xrsurf-stage',
        'xrsurf-bloc',
        'xrsurf-wave-size',
        'xrsurf-rowing-time',
        'xrsurf-wave-frequency',
        'xrsurf-wind-direction',
        'xrsurf-wind-strength',
        'xrsurf-intensity',
      ],
      consultationMainOrder: [
        ['xrsurf-main', 'xrsurf-secondary', 'xrsurf-bloc'],
        ['playerCount', 'xrsurf-age-range', 'xrsurf-stage'],
        [
          'material',
          'duration',
          'empty',
          'xrsurf-wave-size',
          'xrsurf-rowing-time',
          'xrsurf-wave-frequency',
          'xrsurf-wind-direction',
          'xrsurf-wind-strength',
          'xrsurf-intensity',
        ],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: [
            'xrsurf-main',
            'xrsurf-secondary',
            'xrsurf-age-range',
            'xrsurf-stage',
            'xrsurf-bloc',
            'xrsurf-wave-size',
            'xrsurf-rowing-time',
            'xrsurf-wave-frequency',
            'xrsurf-wind-direction',
            'xrsurf-wind-strength',
            'xrsurf-intensity',
          ],
          consultationMainOrder: [
            ['xrsurf-main', 'xrsurf-secondary', 'xrsurf-bloc'],
            ['playerCount', 'xrsurf-age-range', 'xrsurf-stage'],
            [
              'material',
              'duration',
              'repetitionCount',
              'seriesCount',
              'load',
              'empty',
              'xrsurf-wave-size',
              'xrsurf-rowing-time',
              'xrsurf-wave-frequency',
              'xrsurf-wind-direction',
              'xrsurf-wind-strength',
              'xrsurf-intensity',
            ],
          ],
        },
      },
    },
  },
  futsal: {
    values: {
      taxoGroupIds: ['learning-unit-futsal', 'phase-futsal', ...athleticDetailsTaxoKeys],
      consultationMainOrder: [
        ['learning-unit-futsal', 'phase-futsal'],
        [...athleticDetailsTaxoKeys],
        ['playerCount', 'material', 'duration'],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: ['learning-unit-futsal', 'phase-futsal', ...athleticDetailsTaxoKeys],
          consultationMainOrder: [
            ['learning-unit-futsal', 'phase-futsal'],
            [...athleticDetailsTaxoKeys],
            ['playerCount', 'material', 'duration', 'repetitionCount', 'seriesCount', 'load'],
          ],
        },
      },
    },
  },
  fieldhockey: {
    values: {
      taxoGroupIds: [
        'fieldhockey-age-group',
        'fieldhockey-keyword',
        'fieldhockey-main-themes',
        'fieldhockey-secondary-themes',
        'exercice_intensity',
      ],
      consultationMainOrder: [
        ['fieldhockey-main-themes', 'fieldhockey-secondary-themes', 'fieldhockey-age-group'],
        ['playerCount', 'duration', 'fieldhockey-keyword', 'exercice_intensity'],
        [
          'material',
          'dimensions',
          'empty',
          'repetitionCount',
          'seriesCount',
          'seriesRecoveryDuration',
          'effortRecoveryTime',
          'recoveryNature',
          'exercice_intensity',
        ],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: [
            'fieldhockey-age-group',
            'fieldhockey-keyword',
            'fieldhockey-main-themes',
            'fieldhockey-secondary-themes',
            'exercice_intensity',
          ],
          consultationMainOrder: [
            ['fieldhockey-main-themes', 'fieldhockey-secondary-themes', 'fieldhockey-age-group'],
            ['playerCount', 'duration', 'fieldhockey-keyword', 'exercice_intensity'],
            [
              'material',
              'dimensions',
              'empty',
              'repetitionCount',
              'seriesCount',
              'load',
              'seriesRecoveryDuration',
              'effortRecoveryTime',
              'recoveryNature',
              'exercice_intensity',
            ],
          ],
        },
      },
    },
  },
  health_sport: {
    values: null,
    products: {
      movira: {
        values: {
          taxoGroupIds: ['movira-pro-body', 'movira-pro-body-specific'],
          consultationMainOrder: [
            ['movira-pro-body', 'movira-pro-body-specific', 'duration'],
            [
              'effortDuration',
              'repetitionCount',
              'seriesCount',
              'load',
              'exercice_intensity',
              'seriesRecoveryDuration',
              'effortRecoveryTime',
              'recoveryNature',
            ],
          ],
        },
      },
    },
  },
  judo: {
    values: {
      taxoGroupIds: ['xrjda-age-range', 'xrjda-belt', 'xrjda-discipline', 'xrjda-technics', ...athleticDetailsTaxoKeys],
      consultationMainOrder: [
        ['xrjda-discipline', 'xrjda-technics', 'xrjda-belt'],
        [...athleticDetailsTaxoKeys],
        ['xrjda-age-range', 'duration'],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: [
            'xrjda-age-range',
            'xrjda-belt',
            'xrjda-discipline',
            'xrjda-technics',
            ...athleticDetailsTaxoKeys,
          ],
          consultationMainOrder: [
            ['xrjda-discipline', 'xrjda-technics', 'xrjda-belt'],
            [...athleticDetailsTaxoKeys],
            ['xrjda-age-range', 'duration', 'repetitionCount', 'seriesCount', 'load'],
          ],
        },
      },
    },
  },
  omnisports: {
    values: null,
    products: {
      classic: {
        values: null,
        organizations: {
          amitrel: {
            values: {
              taxoGroupIds: ['amq-categories', 'amq-cycle', 'amq-sports', 'amq-peace-value'],
              consultationMainOrder: [
                ['amq-sports', 'amq-peace-value'],
                ['duration', 'amq-cycle'],
                ['amq-categories', 'material', 'seriesRecoveryDuration'],
              ],
            },
          },
        },
      },
    },
  },
  volleyball: {
    values: {
      taxoGroupIds: ['age-group', 'main-themes', 'secondary-themes', 'exercice_intensity', ...athleticDetailsTaxoKeys],
      consultationMainOrder: [
        ['age-group', 'main-themes', 'secondary-themes'],
        [...athleticDetailsTaxoKeys],
        ['playerCount', 'material', 'dimensions'],
        ['duration', 'repetitionCount'],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: [
            'age-group',
            'main-themes',
            'secondary-themes',
            'exercice_intensity',
            ...athleticDetailsTaxoKeys,
          ],
          consultationMainOrder: [
            ['age-group', 'main-themes', 'secondary-themes'],
            [...athleticDetailsTaxoKeys],
            ['playerCount', 'material', 'dimensions'],
            ['duration', 'repetitionCount', 'seriesCount', 'load'],
          ],
        },
      },
    },
  },
  rugby: {
    values: {
      taxoGroupIds: ['rugby-main', 'rugby-secondary', 'rugby-age-range', ...athleticDetailsTaxoKeys],
      consultationMainOrder: [
        ['rugby-main', 'rugby-secondary', 'rugby-age-range'],
        [...athleticDetailsTaxoKeys],
        ['playerCount', 'material', 'dimensions'],
        ['duration', 'repetitionCount'],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: ['rugby-main', 'rugby-secondary', 'rugby-age-range', ...athleticDetailsTaxoKeys],
          consultationMainOrder: [
            ['rugby-main', 'rugby-secondary', 'rugby-age-range'],
            [...athleticDetailsTaxoKeys],
            ['playerCount', 'material', 'dimensions'],
            ['duration', 'repetitionCount', 'seriesCount', 'load'],
          ],
        },
      },
    },
  },
  handball: {
    values: {
      taxoGroupIds: [
        'exercice_intensity',
        'xrhandball-public',
        'xrhandball-practice',
        'xrhandball-theme',
        ...athleticDetailsTaxoKeys,
      ],
      consultationMainOrder: [
        ['xrhandball-theme', 'xrhandball-practice'],
        [...athleticDetailsTaxoKeys],
        ['playerCount', 'xrhandball-public', 'exercice_intensity'],
        [
          'material',
          'dimensions',
          'duration',
          'effortDuration',
          'repetitionCount',
          'seriesCount',
          'seriesRecoveryDuration',
          'effortRecoveryTime',
          'recoveryNature',
        ],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: [
            'exercice_intensity',
            'xrhandball-public',
            'xrhandball-practice',
            'xrhandball-theme',
            ...athleticDetailsTaxoKeys,
          ],
          consultationMainOrder: [
            ['xrhandball-theme', 'xrhandball-practice'],
            [...athleticDetailsTaxoKeys],
            ['playerCount', 'xrhandball-public', 'exercice_intensity'],
            [
              'material',
              'dimensions',
              'duration',
              'effortDuration',
              'repetitionCount',
              'seriesCount',
              'load',
              'seriesRecoveryDuration',
              'effortRecoveryTime',
              'recoveryNature',
            ],
          ],
        },
      },
    },
  },
  football: {
    values: {
      taxoGroupIds: ['exercice_intensity', 'exercice_sub_theme', 'xrf-level', 'keyword', ...athleticDetailsTaxoKeys],
      consultationMainOrder: [
        ['keyword', 'exercice_sub_theme'],
        [...athleticDetailsTaxoKeys],
        ['playerCount', 'xrf-level'],
        [
          'exercice_intensity',
          'material',
          'dimensions',
          'duration',
          'effortDuration',
          'seriesCount',
          'repetitionCount',
          'effortRecoveryTime',
          'seriesRecoveryDuration',
          'recoveryNature',
        ],
      ],
    },
    products: {
      pro: {
        values: {
          taxoGroupIds: [
            'exercice_intensity',
            'exercice_sub_theme',
            'xrf-level',
            'keyword',
            ...athleticDetailsTaxoKeys,
          ],
          consultationMainOrder: [
            ['keyword', 'exercice_sub_theme'],
            [...athleticDetailsTaxoKeys],
            ['playerCount', 'xrf-level'],
            [
              'exercice_intensity',
              'material',
              'dimensions',
              'duration',
              'effortDuration',
              'repetitionCount',
              'seriesCount',
              'load',
              'effortRecoveryTime',
              'seriesRecoveryDuration',
              'recoveryNature',
            ],
          ],
        },
      },
      classic: {
        values: {
          taxoGroupIds: ['exercice_intensity', 'exercice_sub_theme', 'xrf-level', 'keyword'],
          consultationMainOrder: [
            ['keyword', 'exercice_sub_theme'],
            ['playerCount', 'xrf-level', 'exercice_intensity'],
            [
              'material',
              'dimensions',
              'duration',
              'effortDuration',
              'seriesCount',
              'repetitionCount',
              'effortRecoveryTime',
              'seriesRecoveryDuration',
              'recoveryNature',
            ],
          ],
        },
        organizations: {
          xrf: {
            values: {
              taxoGroupIds: [
                'xrf-lexique',
                'gamePrincipe',
                'xrf-type',
                'xrf-type-procede',
                'xrf-moyen-technique',
                'xrf-level',
                'xrf-themes',
                'secondaryThemes',
              ],
              consultationMainOrder: [
                ['xrf-themes', 'xrf-lexique', 'xrf-moyen-technique'],
                ['playerCount', 'xrf-type', 'xrf-type-procede', 'xrf-level'],
                ['dimensions', 'secondaryThemes', 'duration'],
              ],
            },
          },
          rurivizova: {
            values: {
              taxoGroupIds: [
                'exercice_intensity',
                'rurivizova-processes',
                'rurivizova-pedagogies',
                'rurivizova-categories',
                'rurivizova-sources',
                'rurivizova-tasks',
                'rurivizova-themes',
              ],
              consultationMainOrder: [
                ['rurivizova-processes', 'rurivizova-pedagogies', 'rurivizova-categories'],
                ['rurivizova-sources', 'rurivizova-tasks', 'rurivizova-themes'],
                [
                  'playerCount',
                  'material',
                  'dimensions',
                  'exercice_intensity',
                  'duration',
                  'effortDuration',
                  'repetitionCount',
                  'seriesCount',
                  'seriesRecoveryDuration',
                  'effortRecoveryTime',
                  'recoveryNature',
                ],
              ],
            },
          },
        },
      },
      diroroduzo: {
        values: {
          taxoGroupIds: ['exercice_intensity', 'exercice_sub_theme', 'diroroduzo-age-range', 'diroroduzo-main'],
          consultationMainOrder: [
            ['exercice_sub_theme', 'diroroduzo-main', 'diroroduzo-age-range'],
            ['playerCount', 'exercice_intensity'],
            [
              'material',
              'dimensions',
              'duration',
              'effortDuration',
              'seriesCount',
              'repetitionCount',
              'effortRecoveryTime',
              'seriesRecoveryDuration',
              'recoveryNature',
            ],
          ],
        },
      },
    },
  },
}
