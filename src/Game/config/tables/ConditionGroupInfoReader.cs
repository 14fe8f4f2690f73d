namespace brav.vrk.account;

public sealed class ConditionGroupInfoReader : DataReader<ConditionGroupInfoReader, ConditionGroupInfo>;
