/** Which kinds of question train each skill. A learner shows a skill on two of them, where there are two. */

/** By what the ids of the models begin with, then by canonical skill. */
const modelNames: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  grade2_as_: {
    'math.grade2.make-ten': 'complete_ten ten_pair add_within_ten missing_within_ten',
    'math.grade2.numbers-to-100': 'tens_units neighbors compare next_ten',
    'math.grade2.add-subtract-no-crossing': 'add_no_cross subtract_no_cross missing_no_cross commutative',
    'math.grade2.add-crossing-ten': 'add_cross split_ten missing_cross_add three_addends',
    'math.grade2.subtract-crossing-ten': 'subtract_cross split_subtract missing_cross_subtract three_subtract',
    'math.grade2.two-digit-crossing': 'add_two_cross subtract_two_cross missing_two_cross split_two',
    'math.grade2.add-subtract-problems': 'join remove compare_story',
  },
  grade2_md_: {
    'math.grade2.equal-groups': 'count_total which_product repeated_sum share',
    'math.grade2.tables-2-10': 'multiply divide missing_factor missing_dividend',
    'math.grade2.tables-3-4-5': 'multiply divide missing_factor missing_dividend divisible',
    'math.grade2.tables-0-1-6-7': 'multiply divide missing_factor missing_dividend',
    'math.grade2.tables-8-9': 'multiply divide missing_factor missing_dividend',
    'math.grade2.operation-order': 'multiply_add divide_add multiply_subtract divide_subtract',
    'math.grade2.multiply-divide-problems': 'times_story share_story groups_story',
    'math.grade2.length': 'to_smaller to_larger measure',
    'math.grade2.clock': 'read_hour hour_later hours_passed',
    'math.grade2.calendar': 'weekday_of days_until week_later',
  },
  grade3_nat_: {
    'math.grade3.count-multiples': 'multiples_line next_multiple regroup which_multiple',
    'math.grade3.place-value': 'compose decompose digit_value words_to_number',
    'math.grade3.order-compare': 'neighbors compare order greatest',
    'math.grade3.patterns': 'sequence_missing sequence_rule shape_next term_position',
    'math.grade3.rounding': 'round_hundred round_thousand rounds_to nearest_line',
    'math.grade3.add-subtract-multiples': 'add_multiples subtract_multiples missing_multiple zeros_story',
    'math.grade3.times-ten-hundred': 'times_ten times_hundred divide divisible',
    'math.grade3.length': 'to_smaller to_larger two_units split_units',
    'math.grade3.money': 'cents_to_pesos pesos_to_cents compare_money money_story',
    'math.grade3.data': 'read_value compare_values total_values most',
    'math.grade3.two-question-problems': 'two_join two_remove two_mixed',
  },
  grade3_as_: {
    'math.grade3.add-subtract-tens': 'add_tens subtract_tens missing_tens tens_story',
    'math.grade3.add-subtract-two-digit': 'add_two subtract_two missing_two check_operation',
    'math.grade3.add-subtract-crossing': 'add_cross subtract_cross missing_cross cross_story',
    'math.grade3.mass': 'choose_unit to_smaller to_larger balance compare_mass',
  },
  grade4_: {
    'math.natural-patterns': 'number_pattern',
    'math.decimal-place-value': 'place_value large_place_value',
    'math.decimal-grouping': 'regroup_tens equivalent_orders',
    'math.natural-order': 'compare_four_places order_four_places order_large compare_large',
    'math.decimal-zero': 'zero_placeholder large_zeros',
    'math.natural-sequence': 'neighbors',
    'math.decimal-composition': 'decompose_four_places compose_four_places compose_large',
    'math.powers-of-ten': 'powers_of_ten power_of_ten_value',
    'math.decimal-reading': 'read_large',
    'math.decimal-decomposition': 'expand_large',
  },
  grade4_round_: {
    'math.grade4.rounding': 'between round decide_digit direction which_correct rounds_to',
  },
  grade4_roman_: {
    'math.roman-addition': 'completion additive_reading numeral_writing comparison',
    'math.roman-repetition': 'repetition_limit',
    'math.roman-symbol-values': 'symbol_value',
    'math.roman-subtraction': 'subtractive_reading',
    'math.roman-addition-and-subtraction': 'addition_and_subtraction',
  },
  grade4_measure_: {
    'math.grade4.length': 'length_unit length_convert length_compare length_story',
    'math.grade4.mass': 'mass_unit mass_convert mass_compare mass_balance',
    'math.grade4.time': 'time_unit time_convert time_duration time_clock',
    'math.grade4.money': 'money_convert money_compose money_compare money_change money_sum',
  },
  grade4_mental_: {
    'math.grade4.mental-add-subtract': 'addition subtraction story missing inverse decomposition compensation',
  },
  grade4_story_: {
    'math.grade4.add-subtract-problems': 'join remove compare missing initial two-step',
  },
  grade4_mult_: {
    'math.grade4.mental-multiplication': 'tens_factor tens_strategy distributive associative property order story',
  },
  grade4_div_: {
    'math.grade4.division-basics': 'quotient missing_factor check remainder terms share_story',
    'math.grade4.divisibility': 'is_divisible choose_divisible which_divisors divisor_of next_divisible',
    'math.grade4.divide-powers-of-ten': 'zeros_quotient zeros_sequence remove_zeros tens_divisor zeros_story',
    'math.grade4.average': 'average average_story average_operation compare_averages average_missing',
  },
  grade4_frac_: {
    'math.grade4.fraction-meaning': 'color choose build read quotient',
    'math.grade4.fraction-problems': 'part_fraction unit_part part_of remaining find_total',
    'math.grade4.proper-improper': 'proper whole choose_mixed build_mixed convert_mixed',
    'math.grade4.fraction-comparison':
      'compare_one same_denominator same_numerator proper_vs_improper match_equivalent missing_equivalent',
  },
  grade5_: {
    'math.grade5.powers-of-ten': 'power_of_ten',
    'math.grade5.decimal-composition': 'compose_number',
    'math.grade5.decimal-grouping': 'group_tens',
    'math.grade5.decimal-classes': 'identify_class',
    'math.grade5.decimal-reading': 'read_large_number',
    'math.grade5.natural-order': 'neighbors order_numbers compare_numbers',
    'math.grade5.natural-patterns': 'number_pattern',
    'math.grade5.operation-order': 'parentheses',
    'math.grade5.natural-addition': 'natural_addition',
    'math.grade5.add-subtract-problems': 'add_subtract_story',
    'math.grade5.inverse-add-subtract': 'check_subtraction',
    'math.grade5.natural-subtraction': 'natural_subtraction',
    'math.grade5.natural-equations': 'two_step_equation missing_subtrahend missing_minuend missing_addend',
    'math.grade5.natural-inequalities':
      'subtractive_inequality additive_inequality inequality_set two_step_inequality check_inequality_value',
  },
  '': {
    'math.grade5.place-value': 'decimal_place_value',
    'math.fractions.part-whole': 'build_fraction_from_visual choose_fraction_from_visual color_fraction',
    'math.fractions.number-line': 'read_fraction_number_line',
    'math.fractions.equivalence': 'equivalent_fraction_missing_value match_equivalent_fraction.select-equivalent',
    'math.fractions.expansion': 'expand_fraction',
    'math.fractions.common-divisor': 'choose_common_divisor is_fraction_simplified',
    'math.fractions.simplification': 'simplify_fraction',
    'math.fractions.proper-improper': 'classify_proper_improper',
    'math.fractions.mixed-number-meaning': 'choose_mixed_number_from_visual build_mixed_number_from_visual',
    'math.fractions.improper-to-mixed': 'convert_improper_to_mixed_number',
    'math.fractions.compare-basic':
      'compare_fractions.same-denominator compare_fractions.same-numerator compare_fractions.number-line-visual',
    'math.fractions.compare-cross-products': 'compare_fractions.cross-products',
    'math.fractions.add-like-denominators': 'operate_like_denominators.add',
    'math.fractions.subtract-like-denominators': 'operate_like_denominators.subtract',
    'math.fractions.common-denominator': 'choose_least_common_denominator',
    'math.fractions.add-unlike-denominators': 'operate_unlike_denominators.add',
    'math.fractions.subtract-unlike-denominators': 'operate_unlike_denominators.subtract',
    'math.fractions.find-total': 'fraction_word_problem.total',
    'math.fractions.part-of-quantity': 'fraction_word_problem.part',
    'math.fractions.part-as-fraction': 'fraction_word_problem.fraction',
    'math.grade6.decimal-represent-compare': 'read_decimal_number_line place_decimals_number_line',
    'math.grade6.decimal-fraction-notation': 'decimal_fraction_to_decimal decimal_to_decimal_fraction',
    'math.grade6.decimal-place-value': 'identify_decimal_place_digit',
    'math.decimal-divided-by-natural': 'divide_decimal_by_natural',
    'math.decimal-division-transformation': 'transform_decimal_division',
    'math.decimal-divided-by-decimal':
      'divide_decimal_by_decimal decimal_division_story.ribbon decimal_division_story.market',
    'math.fraction-decimal-equivalence': 'fraction_to_decimal',
    'math.decimal-result-classification': 'classify_decimal_result',
    'math.decimal-period': 'identify_period',
    'math.grade5.decimal-orders': 'decimal_order',
  },
  grade5_mult_: {
    'math.grade5.multiplication': 'tens estimate property distributive order multiple_word',
  },
  grade5_pow_: {
    'math.grade5.powers': 'product_to_power terms value compare order perfect',
  },
  grade5_root_: {
    'math.grade5.roots': 'square_root cube_root justify terms order',
  },
  grade5_div_: {
    'math.grade5.division': 'remove_zeros estimate quotient_digits remainder check dividend zero',
    'math.grade5.division-problems': 'average average_story equation parts share',
  },
  grade5_md_: {
    'math.grade5.multiples-divisors': 'is_multiple choose_multiple choose_divisor divisors_set properties relation',
  },
  grade5_dv_: {
    'math.grade5.divisibility': 'is_divisible what_to_check choose_divisible missing_digit which_divisors',
  },
  grade5_pr_: {
    'math.grade5.primes': 'is_prime choose_prime prime_divisors factorization factor_value',
  },
  grade5_mm_: {
    'math.grade5.lcm-gcd': 'lcm gcd coprime rule problem',
  },
  grade5_fr_: {
    'math.grade5.fractions-mixed': 'part_of what_fraction improper_to_mixed mixed_to_improper whole_number',
    'math.grade5.fractions-equivalent': 'cross_check expand expand_to simplify is_simplified common_divisor',
    'math.grade5.fractions-compare': 'common_denominator reduce compare_same compare_different order number_line',
    'math.grade5.fractions-add-subtract': 'add_like subtract_like missing_like add_unlike subtract_unlike problem',
    'math.grade5.fractions-multiply-divide': 'multiply_natural multiply reciprocal divide product_one',
    'math.grade5.fraction-problems': 'compare_result part_of_number what_part find_total story',
  },
  grade5_dec_: {
    'math.grade5.decimal-fractions': 'fraction_to_decimal decimal_to_fraction place_digit reading relation',
    'math.grade5.decimal-compare': 'compare same_value choose_greatest order between common_fraction number_line',
    'math.grade5.decimal-add-subtract': 'add_same add_different subtract missing story',
    'math.grade5.decimal-multiply': 'times_natural times_decimal times_power divide_power places combined',
  },
  grade6_nat_: {
    'math.grade6.roman-numerals': 'roman_to_year year_to_roman',
    'math.grade6.powers-of-ten': 'powers_to_number missing_power',
    'math.grade6.natural-number-line': 'number_line naturals_between',
    'math.grade6.natural-sequences': 'sequence_missing sequence_intruder',
  },
  grade6_eq_: {
    'math.grade6.equation-solutions': 'is_solution solution_set',
    'math.grade6.solve-equations': 'solve_one_step solve_fraction_decimal',
    'math.grade6.multi-step-equations': 'two_step both_sides equivalent',
    'math.grade6.natural-inequalities': 'inequality_set inequality_boundary',
  },
  grade6_prob_: {
    'math.grade6.algebraic-language': 'translate translate_reverse',
    'math.grade6.equation-problems': 'choose_equation solve_problem',
  },
};

/**
 * Turns a canonical skill into the full ids of the models that train it, by finding the one prefix
 * group that lists the skill and putting that prefix before each short name. For
 * 'math.grade2.length' the group is 'grade2_md_', so the result holds 'grade2_md_to_smaller',
 * 'grade2_md_to_larger' and 'grade2_md_measure'. The id has to be the canonical one that
 * canonicalSkill in skills.ts gives, not the word an exercise uses: 'math.natural-addition' is no
 * key here, while 'math.grade5.natural-addition' is.
 */
export function availableModelsForSkill(canonicalSkillId: string): ReadonlySet<string> {
  // The search goes by skill and not by prefix, so it does no harm that 'grade4_' is also the
  // beginning of 'grade4_round_' and 'grade4_div_'. Groups are visited in the order they are
  // written and the first one with the skill ends the search. A skill must therefore stay within a
  // single group: if it were listed under two prefixes, the models of the later one would never be
  // returned. To give a skill a model with another prefix, this loop would have to collect from
  // all groups instead of returning early.
  for (const [start, skills] of Object.entries(modelNames)) {
    // The declared type promises a string for every key, but most groups do not hold the skill
    // asked for and give undefined. The test on the next line is what moves the search on to the
    // next group, so it has to stay even though the type makes it look needless.
    const names = skills[canonicalSkillId];
    // Names are separated by exactly one space; a double or trailing space in the table would add
    // an id made of the prefix alone. Dots and hyphens are part of a name, as in
    // 'grade4_story_two-step'. Short names repeat between skills: 'math.grade2.tables-2-10' and
    // 'math.grade2.tables-8-9' both yield 'grade2_md_multiply', so a model id alone does not tell
    // which skill was trained. They repeat between groups too, and there the prefix keeps them
    // apart: 'to_smaller' becomes 'grade2_md_to_smaller' or 'grade3_nat_to_smaller'. The set is
    // built anew on each call.
    if (names !== undefined) return new Set(names.split(' ').map((name) => start + name));
  }
  // A skill that no group lists gives an empty set, not undefined and not an error, so callers can
  // ask for its size or test membership without a check of their own. It also means that a
  // misspelt key in the table shows up only as a skill without models. Some skills have a single
  // model, such as 'math.roman-repetition' with 'grade4_roman_repetition_limit', so a size of one
  // is a normal result as well.
  return new Set();
}
