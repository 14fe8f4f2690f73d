/*
 * Binds the daily and weekly season quest rows to DataReader_16 without adding lookups.
 */
namespace brav.vrk.account.season.etc;

public sealed class SeasonDailyQuestInfoReader : DataReader_16<SeasonDailyQuestInfoReader, SeasonDailyQuestInfo>;

public sealed class SeasonWeeklyQuestInfoReader : DataReader_16<SeasonWeeklyQuestInfoReader, SeasonWeeklyQuestInfo>;
