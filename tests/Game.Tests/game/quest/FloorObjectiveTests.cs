using brav.vrk.common.etc;
using lumo.math;
using static ProtoC;
using static ProtoC.QuestObjectType;
using static TestObjectives;

namespace Game.Tests.game.quest;

/// <summary>Objectives that count what the hero does on a floor.</summary>
public sealed class FloorObjectiveTests : LiveHudFixture
{
    [Fact]
    public void An_opened_chest_counts_once_for_its_daily_quest()
    {
        const uint WOODEN_CHEST = 421;
        const uint CHEST_QUEST = 3;
        enterQuietFloor(1);
        BattleUnit chest = battle.unitPool.spawnObject(UnitReader.getInstance().getItem(WOODEN_CHEST)!);
        chest.asEvent().eventType = (byte)RANDOM_EVENT_TYPE.RET_TREATURE;
        chest.open();
        chest.location.enterMap(hero.location.position + new VInt3(1, 0, 0), minDistance: 0, autoPadding: true);

        for (var i = 0; i < 2; i++)
            act(ActionType.AT_TRIGGER_EVENT, new() { triggerEvent = new() { eventUnitHandle = chest.handle } });

        Assert.Equal(1u, character.quest.findQuest(CHEST_QUEST)!.objects[0].getProgress());
    }

    [Fact]
    public void Skinning_a_boss_counts_as_a_spent_knife()
    {
        QuestObject knives = enable(QOT_SPEND_BOPI, goal: 5);
        enterQuietFloor(3);
        hero.asHero().bopi.times = 1;
        kill(units.First(unit => unit.isBoss()));
        runUntil(() => units.Exists(isCarcass));
        BattleUnit carcass = units.Find(isCarcass)!;
        moveTo(hero, carcass);

        act(ActionType.AT_BOPI, new() { boPi = new() { zongzi = carcass.handle } });
        runUntil(() => hero.asHero().bopi.times == 0);

        Assert.Equal(1u, knives.getProgress());

        static bool isCarcass(BattleUnit unit) => unit.type == (byte)UNIT_TYPE.HT_ZONGZI;
    }
}
