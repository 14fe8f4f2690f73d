using brav.ui;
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
    private const float AttackReach = 2.1f;
    private const float ThreatRange = 5;

    /// <summary>The sine of 22.5 degrees: four keys give eight directions.</summary>
    private const float Sector = 0.38f;

    /// <summary>A tap is a key that is down for this many battle frames and up for as many.</summary>
    private const int TapFrames = 3;

    private const Key PotionKey = Key.Digit6;

    private static readonly Key[] s_skillKeys = [Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4];
    private static readonly Key[] s_combatKeys = [Key.Space, PotionKey, .. s_skillKeys];
    private static readonly Key[] s_keys = [Key.W, Key.A, Key.S, Key.D, Key.E, .. s_combatKeys];

    /// <summary>The unit that the hero last headed for.</summary>
    private BattleUnit? _goal;

    /// <summary>Says where the hero is stuck, for the message of a step that failed.</summary>
    public string Describe() => LocalPlayer.hero is not { } hero || _goal is not { location.isInMap: true } goal
        ? "the hero has no goal"
        : $"the hero ({hero.attribute.hp} hp) is {DistanceTo(goal):0.0} from {DescribeGoal(goal)}";

    /// <summary>Fights off the monsters on the way first.</summary>
    public bool WalkTo(uint unitID)
    {
        var isFighting = Attack(unit => unit.id != unitID && DistanceTo(unit) <= ThreatRange);
        if (isFighting || Nearest(unit => unit.id == unitID) is not { } goal)
            return false;
        return Approach(goal, Reach);
    }

    public bool Fight() => !Attack(static _ => true);

    public bool Loot()
    {
        if (LocalPlayer.hero?.asHero().bag.isFull(1) != false || Nearest(IsWantedItem) is not { } item)
            return true;
        var isInReach = Approach(item, Reach);
        Set(Key.E, isInReach && IsTapping);
        return false;
    }

    public void LetGo() => Array.ForEach(s_keys, input.Release);

    /// <summary>Follows the battle's clock, which unlike the frame count doesn't depend on how long the start took.</summary>
    private static bool IsTapping => LocalPlayer.battle!.frame.getCurrentFrame() / TapFrames % 2 == 0;

    private static bool IsFoe(BattleUnit hero, BattleUnit unit) =>
        unit.type == (byte)UNIT_TYPE.HT_WILDLING && !unit.isDead() && hero.camp.getCampRelation(unit) == CAMP_RELATION_TYPE.CRT_ENEMY;

    /// <summary>The pick key leaves equipment below the player's quality filter where it lies.</summary>
    private static bool IsWantedItem(BattleUnit unit) =>
        unit.type == (byte)UNIT_TYPE.HT_ITEM && BattlePickUIComponent.checkPick(LocalPlayer.hero!, unit.asItem().item);

    private static string DescribeGoal(BattleUnit goal) =>
        goal.type == (byte)UNIT_TYPE.HT_ITEM ? $"item {goal.asItem().item.getInfo().id}" : $"unit {goal.id}";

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

    /// <summary>Attacks the nearest matching monster. Returns false if there is none.</summary>
    private bool Attack(Func<BattleUnit, bool> matches)
    {
        if (LocalPlayer.hero is not { } hero || Nearest(unit => IsFoe(hero, unit) && matches(unit)) is not { } foe)
        {
            Array.ForEach(s_combatKeys, input.Release);
            return false;
        }

        var isInReach = Approach(foe, AttackReach);
        Set(Key.Space, isInReach);
        for (var slot = 0; slot < s_skillKeys.Length; slot++)
            Set(s_skillKeys[slot], isInReach && IsTapping && hero.skill.canUseSkill(slot + 1) == SkillControl.UseSkillErrorCode.OK);
        Set(PotionKey, IsTapping && hero.attribute.hp * 2 < hero.attribute.getTotalHp());
        return true;
    }

    /// <summary>Returns true once the goal is within reach.</summary>
    private bool Approach(BattleUnit goal, float reach)
    {
        _goal = goal;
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
