/*
 * Gives access to the quest rows through the lookups of DataReader.
 */
namespace brav.vrk.quest.etc;

public sealed class QuestReader : DataReader<QuestReader, QuestInfo>;
