using static ProtoC;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace Game.Tests.battle.skill;

public sealed class EquipmentSkillTests : HeroItemsFixture
{
    private const ushort SLASH = 1;
    private const ushort FIRE = 2;
    private const ushort ICE = 3;

    public EquipmentSkillTests()
    {
        Put([.. new[] { SLASH, FIRE, ICE }.Select(id => new SkillInfo { id = id, name = new(), desc = new(), templatePath = "" })]);
        item(SWORD).getGenerateInfo().normalSkill.skillID = SLASH;
    }

    [Fact]
    public void Slots_follow_the_worn_items_and_hold_each_skill_once()
    {
        fill(0, withSkills(SWORD, FIRE), withSkills(SHIELD, FIRE, ICE), item(GREATSWORD));

        wear(0, EST_MAIN_WEAPON);
        wear(1, EST_ASSISTANT_WEAPON);
        Assert.Equal([SLASH, FIRE, ICE, 0], checkSlots());

        wear(2, EST_MAIN_WEAPON);
        Assert.Equal([0, 0, 0, 0], checkSlots());
    }

    [Fact]
    public void A_weapon_whose_skill_cools_down_stays_on_after_it_has_changed_hands()
    {
        fill(0, withSkills(SWORD, FIRE));
        wear(0, EST_MAIN_WEAPON);
        hero.skill.checkSkillValid();
        hero.skill.slots.First(slot => slot.id == FIRE).resetSkillCD(5000);

        var hands = new ProtoC.Action.BODY { exchangeEquip = new() { srcSlot = (byte)EST_MAIN_WEAPON, dstSlot = (byte)EST_ASSISTANT_WEAPON } };
        execute(action(ActionType.AT_EXCHANGE_EQUIP, hands));
        step(battle);
        hero.skill.checkSkillValid();

        Assert.Equal(EquipControl.WearErrorCode.ErrorSkillCoolDown, hero.equip.checkTakeOffEquip(EST_ASSISTANT_WEAPON));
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
