/*
 * Plays the first minutes of a new character through the real client: it walks, fights, taps
 * dialogue nodes and drags along the finger guides. Both tests start with enterCamp(withTutorial:
 * true) and read their progress from the hero's tutorial flags. Talking and looting both go
 * through reach, which needs the hero to arrive before a unit is used, and loot then hands over to
 * followGuides.
 */
using brav.ui;
using Engine.Input;
using game.ui.samples;
using game.ui.uidata.battle;
using static ProtoC;
using static ProtoC.TUTORIAL_FLAG;

namespace Game.Tests.content;

/// <summary>What a new character meets first: the people of the camp and the novice floor.</summary>
public sealed class NewcomerTests : ClientFixture
{
    private const uint KEEPER = 41;
    private const string DIALOGUE = "VRK/DialogUI/";

    [Fact]
    public void The_novice_floor_has_the_items_that_its_steps_ask_for()
    {
        enterCamp(withTutorial: true);
        talkTo(KEEPER);
        Assert.True(hasFlag(TF_PRIEST_DIALOG));
        runSeconds(1);

        restartClient();
        enterCamp(withTutorial: true);
        Assert.True(hasFlag(TF_PRIEST_DIALOG)); // nobody has to listen to the welcome twice
        talkTo(KEEPER);
        travel(() => tap(DIALOGUE + "function_hz/grid/option (3)"));
        Assert.True(battle.floor.isNoviceLevel());
        runSeconds(2);
        readDialogue();

        foreach (uint chest in (uint[])[433, 434, 435])
            loot(chest);
        // The pair of checks frames the guides: 3 shows that a skill lesson is still pending, and
        // -1 afterwards shows that followGuides has finished it.
        Assert.Equal(3, hero.skill.getGuideSkillSlotIndex());
        followGuides();
        Assert.All(
            [TF_PICK_WEAPON_1, TF_EQUIP_WEAPON, TF_PICK_WEAPON_2, TF_EXCHANGE_WEAPON, TF_PICK_SHOES, TF_EQUIP_SHOES, TF_EXCHANGE_SKILL, TF_USE_SKILLSLOT],
            flag => Assert.True(hasFlag(flag), $"{flag} is missing"));
        Assert.Equal(-1, hero.skill.getGuideSkillSlotIndex());

        BattleUnit stairs = units.First(unit => unit.isExit());
        reach(stairs);
        travel(() => EventHUDUtils.use(hero, stairs));
        Assert.Equal(1, battle.floor.currentFloor);
    }

    [Fact]
    public void The_camp_reminds_of_the_lesson_about_amulets_until_it_is_over()
    {
        enterCamp(withTutorial: true);
        talkTo(KEEPER);
        hero.attribute.level = 5;
        runSeconds(3);
        Assert.Contains("护符", battle.battleAttentionControl.takeCurrentAttentionStr(hero.playerID));

        talkTo(KEEPER);
        Assert.True(hasFlag(TF_SK7));
        runSeconds(6); // the end of the last reminder
        // Samples 35 times at 2 second intervals, so a reminder that came back within 70 seconds
        // would be noticed.
        for (var i = 0; i < 35; i++)
        {
            runSeconds(2);
            Assert.False(battle.battleAttentionControl.hasAttention(hero.playerID));
        }
    }

    private static bool hasFlag(TUTORIAL_FLAG flag) => hero.asHero().tutorialControl.hasFlag(flag);

    private static BattleUnit find(uint id) => units.First(unit => unit.id == id);

    private void talkTo(uint id)
    {
        reach(find(id));
        BattleUINpcUtils.sendPickNpcFunc(battle, find(id).handle);
        settle();
        readDialogue();
    }

    private void readDialogue()
    {
        while (node(DIALOGUE + "next/click").ActiveInTree)
        {
            tap(DIALOGUE + "next/click");
            runSeconds(0.6f);
        }
    }

    /// <summary>Opens a chest, and follows the lessons that begin with what falls out of it.</summary>
    private void loot(uint id)
    {
        BattleUnit chest = find(id);
        reach(chest);
        runUntil(() => !chest.isSleep());
        EventHUDUtils.use(hero, chest);
        runSeconds(7); // equipment can't be changed while a skill cools down
        // Last passes over equipment that stands earlier in the list of units.
        reach(units.Last(unit => unit.type == (byte)UNIT_TYPE.HT_ITEM && unit.asItem().item.isType(ITEM_TYPE.IT_EQUIP)));
        followGuides();
        // The bag would stay in the way of the next walk, so Escape is pressed until it is gone.
        while (isShown(UIPaths.BAG))
            press(Key.Escape);
    }

    private void followGuides()
    {
        // The pattern fails on null, so the loop ends when no finger is shown. The drag takes an
        // offset: from (100, 50) to (300, 80) is a drag by (200, 30).
        for (runSeconds(1); TutorialFinger.find() is var (from, to); runSeconds(1))
            drag(from, to - from);
    }

    /// <summary>Walks to a unit and fights whatever is near on the way.</summary>
    private void reach(BattleUnit goal)
    {
        var walker = new HeroBot(battle, hero);
        // The walker only approaches in turns in which nothing nearby had to be fought. The limit
        // of 600 turns of 0.2 seconds is 120 seconds of game time.
        for (var turn = 0; walker.fightNearby() || !walker.approach(goal); turn++)
        {
            Assert.True(turn < 600, $"unit {goal.id} can't be reached");
            runSeconds(0.2f);
        }
        settle();
    }
}
