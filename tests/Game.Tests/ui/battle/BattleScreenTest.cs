using System.Numerics;
using Engine.Widgets;
using game.ui.uidata.battle;
using static ProtoC;

/// <summary>A floor of the sample game with its screen open. The logic stands still unless a test calls <see cref="play"/>.</summary>
public abstract class BattleScreenTest : ScreenTest
{
    protected const ushort WHIRL = 11, LEAP = 12, FIREBALL = 21, CHAIN_LIGHTNING = 23, FLAME_BREATH = 24, ROLL = 32;
    protected const uint WOLF = 1001, BOSS = 2001, SWORD = 1001, POTION = 2101;

    protected readonly SampleBattle sample;

    protected BattleScreenTest()
    {
        sample = SampleBattle.onFloor(2);

        // No monsters but those that a test adds.
        unitsOf(battle).FindAll(unit => unit.type == (byte)UNIT_TYPE.HT_WILDLING).ForEach(remove);
        screen = SampleBattle.openScreen();
        step(5);

        battle.frame.currentFrame = 1000;
    }

    protected BattleUIdata screen { get; }

    protected Battle battle => sample.battle;

    protected BattleUnit hero => sample.hero;

    /// <summary>What has been sent for the next logic frame.</summary>
    protected List<ProtoC.Action> sent =>
        battle.frame.getCommandBank().findData(battle.frame.currentFrame + 1, autoAdd: false)?.getActions().ConvertAll(command => command.action)
        ?? [];

    protected Vector2 centreOf(string path) => Screen.FromWorld(screen.Node.Need(path).Need<Widget>().WorldCenter);

    protected ActionType[] sentTypes() => [.. sent.Select(action => (ActionType)action.type)];

    protected string[] shownTexts(string path) => screen.Node.Need(path).shownTexts();

    protected void learn(params ReadOnlySpan<ushort> skills)
    {
        sample.learn(skills);
        step(2);
    }

    /// <summary>Runs logic frames, with a rendered frame after each.</summary>
    protected void play(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            battle.frame.runUpTo(battle.frame.currentFrame + 1);
            step();
        }
    }
}
