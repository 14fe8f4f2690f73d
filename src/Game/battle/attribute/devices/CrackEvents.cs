namespace brav.vrk.battle.logic.crack.e;

/// <summary>A mechanism has been cracked.</summary>
public sealed class UseSpDeviceEvent : EventBase
{
    public byte unitType; // UNIT_TYPE
}
