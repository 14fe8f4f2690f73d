namespace brav.vrk.battle.logic.attribute;

/// <summary>
/// Computes the base value of one attribute from its unit's state. All units share one instance for each attribute
/// type.
/// </summary>
public abstract class AttributeRefresher
{
    public virtual long refresh(AttributeControl owner) => 0;
}

/// <summary>Names the attribute whose base value a class computes.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
[RegistrationMarker("attributeRefreshers", typeof(AttributeRefresher), Ordered = false)]
public sealed class AttributeRefresh(BATTLE_ATTRIBUTE_TYPE type) : Attribute
{
    public BATTLE_ATTRIBUTE_TYPE type { get; } = type;
}
