namespace brav.vrk.battle.logic.attribute;

/// <summary>
/// Works out the base value of one attribute from the state of its unit. There is one object for each type, for all
/// units.
/// </summary>
public abstract class AttributeRefresher
{
    public virtual long refresh(AttributeControl owner) => 0;
}

/// <summary>Names the attribute whose base value a class works out.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
[RegistrationMarker("attributeRefreshers", typeof(AttributeRefresher), Ordered = false)]
public sealed class AttributeRefresh(BATTLE_ATTRIBUTE_TYPE type) : Attribute
{
    public BATTLE_ATTRIBUTE_TYPE type { get; } = type;
}
