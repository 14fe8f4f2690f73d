/*
 * Keeps the owning character; both checks answer false whatever they are given, even for an empty
 * list or DCT_NONE.
 */
namespace brav.vrk.account;

/// <summary>Tells whether conditions hold for a character.</summary>
[Pending]
public sealed class CharacterConditionCheckControl(Character owner)
{
    public Character owner { get; } = owner;

    public bool checkCondition(List<ConditionDetail> conditions) => false;

    public bool checkCondition(ConditionDetail condition) => false;

    public string buildConditionString(ConditionDetail condition) => "";
}
