namespace brav.vrk.battle.logic.attribute;

/// <summary>Reads and writes the attribute of one type. There is one object for each type, for all units.</summary>
public abstract class AttributeTraner
{
    /// <summary>Only affects attributes that are stored in 64 bits.</summary>
    public virtual void setValue(BattleAttribute attributes, long value) { }

    public virtual void setValue(BattleAttribute attributes, int value) { }

    public virtual long getValue(BattleAttribute attributes) => 0;
}

/// <summary>Names the attribute that a class gives access to.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
[RegistrationMarker("attributeTraners", typeof(AttributeTraner), Ordered = false)]
public sealed class AttributeTrans(BATTLE_ATTRIBUTE_TYPE type) : Attribute
{
    public BATTLE_ATTRIBUTE_TYPE type { get; } = type;
}
