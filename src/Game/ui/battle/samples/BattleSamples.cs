/*
 * Stages the battle screen and its windows with made-up players, units and items, without a
 * server. A sample creates a battle, fills it and then opens the screen; windows that work on the
 * running screen are opened after that or directly. FightSample.arrange is shared with HudSample,
 * so a change to it also shows in the samples built on that class.
 */
using brav.vrk.battle.logic.attribute;
using brav.vrk.battle.logic.framesynchr.command;
using game.ui.common;
using game.ui.samples;

namespace game.ui.uidata.battle;

[SampleOf(UIPaths.BATTLE)]
public sealed class FightSample : ScreenSample
{
    [RowOf<AbilityInfo>] private const uint FIFTH_SPELL = 163;
    private const ushort LAST_LIGHT = 40;

    /// <summary>A team of three against a boss and its pack, with loot on the ground and a skill on every button.</summary>
    public static void arrange(SampleBattle sample)
    {
        var hero = sample.hero;
        hero.ability.addAbilityByGm(FIFTH_SPELL);
        // Slots are filled in order: 11 goes into slot 1 and LAST_LIGHT, the tenth, into slot 10.
        sample.learn(11, 12, 21, 22, 23, 24, 31, 32, 33, LAST_LIGHT);
        sample.carry(2101, 5);
        sample.carry(2102, 3);
        // The team has to be created first, because the next line takes it from the hero without a
        // null check.
        sample.battle.team.createTeam(hero, wound(sample.addPlayer("夜行的白鸦", -4, 0), 40));
        hero.asHero().team.getTeam()!.join(sample.addPlayer("Lampwright Odalys", 1, -4));
        hero.asHero().magicGas.gas = 150;
        // The product is taken before the division; 2 / 3 on its own would be 0 in whole numbers.
        wound(hero, 70).attribute.exp = ExpInfoReader.getInstance().getLevelUpNeedExp(hero.attribute.level) * 2 / 3;

        wound(sample.addUnit(2001, 4, 4), 60);
        wound(sample.addUnit(1001, 4, 0), 25);
        wound(sample.addUnit(1001, -1, 4), 80);
        sample.drop(1001, 1, 0);
        sample.drop(1202, 0, 1);
        sample.drop(2101, 1, 1);
    }

    protected override void open()
    {
        arrange(SamplePlayer.onFloor(2));
        SampleBattle.openScreen();
    }

    /// <summary>
    /// Sets the health to a share of the current maximum and returns the unit, so that calls can be
    /// nested. A maximum of 250 with 40 percent left gives 250 * 40 / 100 = 100. The maximum is
    /// read at the time of the call, so whatever raises it has to come earlier.
    /// </summary>
    private static BattleUnit wound(BattleUnit unit, int percentLeft)
    {
        unit.attribute.hp = unit.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP) * percentLeft / 100;
        return unit;
    }
}

/// <summary>
/// The suffix after the path tells this sample from FightSample, which has the plain path.
/// </summary>
[SampleOf(UIPaths.BATTLE + " camp")]
public sealed class CampSample : ScreenSample
{
    protected override void open()
    {
        var sample = SamplePlayer.inCamp();
        sample.learn(11, 12, 21);
        sample.battle.validate.unlockPlayer(SampleBattle.PLAYER);
        SampleBattle.openScreen();
    }
}

[SampleOf(UIPaths.EXPRESSION)]
public sealed class SpeechBubbleSample : ScreenSample
{
    protected override void open()
    {
        var sample = SampleBattle.inCamp();
        sample.battle.validate.unlockPlayer(SampleBattle.PLAYER);
        SampleBattle.openScreen();
        LowUIModule.getInstance().setUIReady();
        var action = ProtoC.Action.take(ActionType.AT_EXPRESSION);
        action.PlayerID = SampleBattle.PLAYER;
        action.body.expression = new()
        {
            type = (byte)BattleUnit.ExpressionType.BET_CHAT,
            speakerColor = "",
            chatContent = new() { content = "有人一起去第五层吗？", attachedItem = [] },
        };
        // Handed straight to the command's handler, because the logic frames of a sample battle
        // stand still.
        Cmd_Frame.onExpression(sample.battle, sample.battle.frame.getCurrentFrame(), action);
    }
}

[SampleOf(UIPaths.BOTTOM_TIP)]
public sealed class BottomTipSample : ScreenSample
{
    private const uint DURATION = 10_000;

    protected override void open()
    {
        var sample = SampleBattle.onFloor(2);
        var (battle, hero) = (sample.battle, sample.hero);
        var other = sample.addPlayer("夜行的白鸦", -4, 0);
        // The window has to be open before its data is fetched, as getUIData looks only through
        // open windows.
        CommonUIModule.getInstance().open(UIPaths.BOTTOM_TIP);
        var tips = CommonUIModule.getInstance().getUIData<BottomTipInfoUIData>()!;

        tips.addTipData(battle, new TeamInvitationTip(new FriendInvitation { inviter = other.handle, duration = DURATION }, []));
        tips.addTipData(battle, new ExitTip(Handle.INVALID, []));
        // The three rolls differ in the hero's own point: 87 in the second, 0 in the others.
        tips.addTipData(battle, new RollItemTip(roll(1001, ownPoint: 0)));
        tips.addTipData(battle, new RollItemTip(roll(1202, ownPoint: 87)));
        tips.addTipData(battle, new RollItemTip(roll(2104, ownPoint: 0)));

        // Drops a real item six cells off on both axes, because the tip refers to it by its unit's
        // handle. The other player's point keeps its default.
        PickItemInfo roll(uint itemID, int ownPoint) => new()
        {
            itemUnitHandle = sample.drop(itemID, 6, 6).handle,
            showDuration = (int)DURATION,
            rollResults = [new() { unitHandle = hero.handle, point = ownPoint }, new() { unitHandle = other.handle }],
        };
    }
}

[SampleOf(UIPaths.WARNING)]
public sealed class WarningSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.onFloor(2);
        // Opened directly, not through WarningUIData.showWarning, so no gate is needed and no
        // monsters have to be killed first.
        UIModule.getInstance().openOverlay(UIPaths.WARNING);
    }
}

[SampleOf(UIPaths.CURSE_ALTAR)]
public sealed class CurseAltarSample : ScreenSample
{
    protected override void open()
    {
        var sample = SampleBattle.onFloor(2);
        sample.carry(2201, 4);
        sample.carry(2205, 1);
        // The altar joins the neutral camp instead of the default monster camp, and its handle
        // reaches the window as the argument.
        UIModule.getInstance().openOverlay(UIPaths.CURSE_ALTAR, sample.addUnit(4113, 2, 0, CAMP_TYPE.CT_NEUTRAL).handle);
    }
}

[SampleOf(UIPaths.CURSE_ALTAR + " question")]
public sealed class CurseQuestionSample() : FollowUpSample(UIPaths.CURSE_ALTAR, "content/options/grid/option (2)/bg");
