/*
 * Gives access to the reward bag rows through the lookups of DataReader.
 */
namespace brav.vrk.battle.logic.reward.etc;

public sealed class RewardBagReader : DataReader<RewardBagReader, RewardBagInfo>;
