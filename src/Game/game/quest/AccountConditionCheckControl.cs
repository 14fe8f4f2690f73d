/*
 * Passes a single condition only if its type is DCT_NONE and answers false for any condition
 * group.
 */
namespace brav.vrk.account;

/// <summary>Tells whether conditions hold for the account.</summary>
[Pending]
public sealed class AccountConditionCheckControl(Account owner)
{
    public Account owner { get; } = owner;

    public bool checkCondition(ConditionDetail condition) => condition.conditionType == (int)DRAWING_CONDITION_TYPE.DCT_NONE;

    public bool checkConditionGroup(uint id) => false;
}
