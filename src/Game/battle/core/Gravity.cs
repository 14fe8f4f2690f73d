namespace brav.vrk.battle.core;

/// <summary>How thrown units rise and fall.</summary>
/// <param name="g">The speed at which a fall begins and a rise ends, in thousandths per frame.</param>
/// <param name="gRate">The factor by which the speed changes each frame.</param>
public readonly record struct Gravity(int g, VInt gRate)
{
    public static readonly Gravity Default = new(g: 20, gRate: 2);
}
