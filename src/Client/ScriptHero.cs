using Engine;
using Engine.Input;
using game;
using game.ui.samples;
using game.ui.uidata.battle;
using static ProtoC;

namespace Client;

/// <summary>Plays the hero for a script: it looks at the battle and presses keys. Each call sets the keys for one frame and returns true when it is done.</summary>
internal sealed class ScriptHero(SyntheticInput input)
{
    private const float Reach = 1.7f;
    private const float AttackReach = 2.4f;

    /// <summary>The sine of 22.5 degrees: four keys give eight directions.</summary>
    private const float Sector = 0.38f;

    /// <summary>A tap is a key that is down for this many frames and up for as many.</summary>
    private const int TapFrames = 10;

    private static readonly Key[] s_keys = [Key.W, Key.A, Key.S, Key.D, Key.Space, Key.E];

    public bool WalkTo(uint unitID) => Nearest(unit => unit.id == unitID) is { } goal && Approach(goal, Reach);

    public bool Fight()
    {
        if (LocalPlayer.hero is not { } hero || hero.isDead() || Nearest(unit => IsFoe(hero, unit)) is not { } foe)
            return true;
        Set(Key.Space, Approach(foe, AttackReach));
        return false;
    }

    public bool Loot()
    {
        if (Nearest(static unit => unit.type == (byte)UNIT_TYPE.HT_ITEM) is not { } item)
            return true;
        Set(Key.E, Approach(item, Reach) && World.Frame / TapFrames % 2 == 0);
        return false;
    }

    public void LetGo() => Array.ForEach(s_keys, input.Release);

    private static bool IsFoe(BattleUnit hero, BattleUnit unit) =>
        unit.type == (byte)UNIT_TYPE.HT_WILDLING && !unit.isDead() && hero.camp.getCampRelation(unit) == CAMP_RELATION_TYPE.CRT_ENEMY;

    private static float DistanceTo(BattleUnit unit) => (unit.location.position - LocalPlayer.hero!.location.position).magnitude.AsFloat();

    private static BattleUnit? Nearest(Func<BattleUnit, bool> matches)
    {
        if (LocalPlayer.hero is not { location.isInMap: true } hero)
            return null;
        BattleUnit? nearest = null;
        foreach (var unit in hero.getBattle().unitPool)
        {
            if (unit.location is { isInMap: true } && matches(unit) && (nearest == null || DistanceTo(unit) < DistanceTo(nearest)))
                nearest = unit;
        }
        return nearest;
    }

    private bool Approach(BattleUnit goal, float reach)
    {
        var hasArrived = DistanceTo(goal) <= reach + ((goal.getInfo()!.volume - 1) / 2f);
        var way = Wayfinder.findWay(LocalPlayer.hero!, goal);
        var onScreen = MathF.Atan2(way.x.AsFloat(), way.z.AsFloat()) - float.DegreesToRadians(GameDataCenter.getInstance().cameraDegree);
        var (right, up) = hasArrived ? (0, 0) : MathF.SinCos(onScreen);
        Set(Key.D, right > Sector);
        Set(Key.A, right < -Sector);
        Set(Key.W, up > Sector);
        Set(Key.S, up < -Sector);
        return hasArrived;
    }

    private void Set(Key key, bool isDown)
    {
        if (isDown)
            input.Press(key);
        else
            input.Release(key);
    }
}
