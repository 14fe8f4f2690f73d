using brav.resource;
using brav.vrk.battle.logic.floor;
using brav.vrk.common.etc;
using brav.vrk.quest.etc;
using static ProtoC;
using static ProtoC.DIFFICULTY_TYPE;

namespace Game.Tests.content;

/// <summary>What the game's quests ask for.</summary>
public sealed class SampleQuestTests : SampleContent
{
    /// <summary>The monsters of a floor have the level at which heroes get there.</summary>
    [Fact]
    public void A_quest_is_offered_from_the_level_at_which_its_monsters_can_be_met()
    {
        var prey = (from floors in FloorInfoReader.getInstance().getAllItem().Values
                    where (DIFFICULTY_TYPE)floors.id is DT_NORMAL or DT_HUNT
                    from floor in floors.details.SelectMany(static detail => detail.configs)
                    from monsters in MonsterGroupInfoReader.getInstance().getAllItem().Values
                    where monsters.monsterGroup == floor.monsterGroup
                    from race in monsters.monsterGroupDetail
                    from entry in race.monsterGroupRareInfo.SelectMany(static rarity => rarity.monsterInfoList)
                    select (level: floor.monsterLevel, unit: UnitReader.getInstance().getItem(entry.monsterId)!)).ToList();

        var hunts = from quest in QuestReader.getInstance().getAllItem().Values
                    from objective in quest.objects
                    where objective.param.type == (ushort)QuestObjectType.QOT_KILL_UNIT
                    select (quest, objective.param);
        Assert.All(hunts, hunt =>
        {
            var lowest = prey.Where(monster => hunt.param.allowsMonster(monster.unit.id, monster.unit.tags)).Min(static monster => monster.level);
            Assert.True(Math.Max(1, hunt.quest.minLevel) >= lowest, $"quest {hunt.quest.id} has to wait for level {lowest}");
        });
    }
}
