using static ProtoC;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace Game.Tests.battle.skill;

public sealed class EquipmentSkillTests : HeroItemsFixture
{
    private const ushort SLASH = 1;
    private const ushort FIRE = 2;
    private const ushort ICE = 3;

    [Fact]
    public void Slots_follow_the_worn_items_and_hold_each_skill_once()
    {
        Put([.. new[] { SLASH, FIRE, ICE }.Select(id => new SkillInfo { id = id, name = new(), desc = new(), templatePath = "" })]);
        item(SWORD).getGenerateInfo().normalSkill.skillID = SLASH;
        fill(0, withSkills(SWORD, FIRE), withSkills(SHIELD, FIRE, ICE), item(GREATSWORD));

        wear(0, EST_MAIN_WEAPON);
        wear(1, EST_ASSISTANT_WEAPON);
        Assert.Equal([SLASH, FIRE, ICE, 0], checkSlots());

        wear(2, EST_MAIN_WEAPON);
        Assert.Equal([0, 0, 0, 0], checkSlots());
    }

    private static Item withSkills(uint id, params ushort[] skills)
    {
        Item equip = item(id);
        foreach (ushort skill in skills)
            equip.body.equip.skillList.Add(new SkillDetail { skillID = skill, skillLevel = 1 });
        return equip;
    }

    private IEnumerable<int> checkSlots()
    {
        hero.skill.checkSkillValid();
        return hero.skill.slots.Take(4).Select(slot => (int)slot.id);
    }
}
