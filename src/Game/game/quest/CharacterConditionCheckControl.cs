namespace brav.vrk.account;

/// <summary>Tells whether conditions hold for a character.</summary>
[Pending]
public sealed class CharacterConditionCheckControl
{
    public bool checkCondition(List<ConditionDetail> conditions) => false;
}
